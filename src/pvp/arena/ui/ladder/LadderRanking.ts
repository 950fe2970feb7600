/*
 * Shows a ladder ranking as a scrolling list with the player's own row fixed beneath it. The list
 * and the own row are filled by separate calls, because the own place and score come from the
 * caller and not from the list. Name, power and head are the player's present ones, even when the
 * ranking is an old one.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { Component } from '../../../../engine/ui/Component';
import { group } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { playerHeadItem } from '../../../../shared/player/PlayerHeadItem';
import type { RankedPlayer } from '../../../../shared/ranks/ArenaRanktemPanle';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import { UnparalleledScoreRankItem } from './UnparalleledScoreRankItem';

const line = { wordWrap: false } as const;

/**
 * The list ends 118 above the bottom. The own row takes 108 and sits 4 above the edge, which
 * leaves a gap of 6 between them. Change these numbers together.
 */
const LadderRankingSkin = skin(
  'LadderRankingSkin',
  { width: 580 },
  scroller(
    { left: 0, right: 0, top: 8, bottom: 118 },
    list('list', { itemRenderer: UnparalleledScoreRankItem, gap: 4, whenEmpty: '暂无排名' }),
  ),
  group(
    { left: 0, right: 0, bottom: 4, height: 108 },
    image({ source: pictures.rowChosen, ...whole }),
    playerHeadItem('myHead', { x: 14, verticalCenter: 0, scaleX: 0.85, scaleY: 0.85 }),
    label('myName', { look: 'heading', size: 22, x: 112, y: 20, maxWidth: 220, ...line }),
    label('myPower', { x: 112, y: 62, ...line }),
    label('labNoList', { text: '未上榜', look: 'heading', size: 22, right: 20, y: 20, ...line }),
    label('labInList', { look: 'heading', size: 22, right: 20, y: 20, ...line }),
    label('myScore', { right: 20, y: 62, ...line }),
  ),
);

/** A ranking of the season's ladder, and the player himself beneath it. */
export class LadderRanking extends skinned(Component, LadderRankingSkin) {
  /**
   * Without players the list is empty and shows its own text for that.
   */
  show(players: readonly RankedPlayer[] = []): void {
    this.list.dataProvider = players;
  }

  /** 0 as `place` for a player who is not among them. */
  showOwn(place: number, score = 0): void {
    const { name, power } = GG.actorModel;
    // Both labels stand on the same spot, so exactly one may be visible: place 0 shows 未上榜, place
    // 4 shows 我的排名：4.
    this.labNoList.visible = !place;
    this.labInList.visible = place > 0;
    this.labInList.textFlow = [{ text: '我的排名：' }, { text: String(place), style: { color: Color.Gold } }];
    this.myName.text = name;
    // A caller without a score may pass undefined, which is shown as 0.
    this.myScore.text = `积分：${score}`;
    this.myPower.text = `战力：${CommonUtils.overLength(power)}`;
    this.myHead.SetMyHeadInfo();
  }
}

export const ladderRanking = part(LadderRanking);
