/*
 * Draws a small panel with a title, three fixed places and an underlined link below them.
 * Subclasses fill it through `showRanks` with entries of their own, or through `showRanking`,
 * which reads a ranking already stored in `RankingModel`, turns it into the same entries and hands
 * them on. Nothing here asks the server for that ranking.
 */
import { GG } from '../../core/registry/GG';
import { Component } from '../../engine/ui/Component';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import type { Sproto } from '../../net/schema';
import { panel } from '../../ui/widgets/small/panel';

const places = [1, 2, 3] as const;

/**
 * Rows are 34 apart and 30 high, so their tops lie at 46, 80 and 114. The third ends at 144, just
 * where the link, 44 high at the bottom of 188, begins. The number in the part names is what
 * `showRanks` finds them by.
 */
const place = <At extends 1 | 2 | 3>(at: At) =>
  group(
    { left: 12, right: 12, top: 12 + 34 * at, height: 30 },
    image({ source: `ui_jj_pmicon_${at}`, width: 28, height: 28, verticalCenter: 0 }),
    label(`name${at}`, {
      text: '虚位以待',
      look: 'number',
      left: 36,
      verticalCenter: 0,
      maxWidth: 150,
      wordWrap: false,
    }),
    label(`score${at}`, { look: 'number', right: 0, verticalCenter: 0, wordWrap: false }),
  );

const FbRankSkin = skin(
  'FbRankSkin',
  { width: 284, height: 188 },
  panel({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('lbTitle', { look: 'heading', horizontalCenter: 0, top: 10, wordWrap: false }),
  place(1),
  place(2),
  place(3),
  label('seeRank', {
    look: 'number',
    text: '查看排行',
    horizontalCenter: 0,
    bottom: 0,
    width: 140,
    height: 44,
    textAlign: 'center',
    verticalAlign: 'middle',
    touchEnabled: true,
  }),
);

interface Ranked {
  place: number | undefined;
  name: string | undefined;
  score: string;
}

/** The three players who are furthest, and a link to all others. */
export class RankStrip extends skinned(Component, FbRankSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.seeRank.textFlow = [{ text: this.seeRank.text, style: { underline: true } }];
  }

  /** Names of places that nobody holds are left as they are. */
  protected showRanks(title: string, ranked: readonly Ranked[]): void {
    this.lbTitle.text = title;
    for (const at of places) {
      // Matched by `place`, not by position in the array, so order and gaps do not matter, and
      // entries past the third are ignored.
      const entry = ranked.find(({ place }) => place === at);
      if (entry) this[`name${at}`].text = entry.name ?? '';
      this[`score${at}`].text = entry?.score ?? ' 0关';
    }
  }

  /** The same for one of the server's rankings. */
  protected showRanking(title: string, rankType: number, scoreOf: (entry: Sproto['rank_data_list']) => string): void {
    // A ranking that is not stored yet counts as empty, so all three places get the score for
    // nobody.
    const entries = GG.RankingModel.ranks.get(rankType)?.datas ?? [];
    this.showRanks(
      title,
      entries.map((entry) => ({ place: entry.pos, name: entry.name, score: scoreOf(entry) })),
    );
  }
}
