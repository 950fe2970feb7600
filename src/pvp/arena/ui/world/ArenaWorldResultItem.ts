/*
 * Fills one side of a cross-server result: showSide handles head, name and greyness, and this
 * class adds the score line. Whether a score is passed decides if that line has text.
 */
import { StringUtils } from '../../../../core/text/StringUtils';
import { Component } from '../../../../engine/ui/Component';
import { label } from '../../../../engine/ui/parts';
import { part, skinned } from '../../../../engine/ui/skin';
import type { Sproto } from '../../../../net/schema';
import { Color } from '../../../../ui/widgets/Color';
import { resultSideSkin, showSide } from '../resultSide';

const ArenaWorldResultItemSkin = resultSideSkin(
  'ArenaWorldResultItemSkin',
  label('lbScore', { x: 120, y: 64, wordWrap: false }),
);

/** One side of a match in the arena of all servers. The player's own has his score, and how it has changed. */
export class ArenaWorldResultItem extends skinned(Component, ArenaWorldResultItemSkin) {
  onUpdate(
    isWinner: boolean,
    side: Sproto['kfarena_match_info'] | undefined,
    score?: { now: number; change: number },
  ): void {
    // A missing side still draws, with an empty name and zeros for server and sex.
    const { name = '', serverid = 0, sex = 0 } = side ?? {};
    showSide(this, isWinner, StringUtils.setName(name, serverid), sex);
    // One colour serves both numbers: a change of 5 is green, 0 or -5 red.
    const style = { color: (score?.change ?? 0) > 0 ? Color.GreenColor : Color.RedColor };
    // Without a score the empty flow clears what an earlier call wrote.
    this.lbScore.textFlow = score
      ? [
          { text: '当前积分： ' },
          { text: String(score.now), style },
          { text: '  获得积分：' },
          { text: String(score.change), style },
        ]
      : [];
  }
}

export const arenaWorldResultItem = part(ArenaWorldResultItem);
