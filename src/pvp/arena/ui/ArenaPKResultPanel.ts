/*
 * Fills the victory screen of a rank arena fight when it is opened. The skin pairs a reward grid,
 * five items to a row, with a ranking block. Opening passes the rewards to the grid and both
 * sides' results to the ranking, then hands over to what the panel inherits for the statistics
 * offer and the start.
 */
import type { FightType } from '../../../battle/constants/FightType';
import { gridList } from '../../../engine/ui/List';
import { skinned } from '../../../engine/ui/skin';
import type { ResultInfo, Rewards } from '../../../fight/result/BattleDefaultFinishData';
import { ResultBasePanel } from '../../../fight/result/ResultBasePanel';
import { resultSkin } from '../../../fight/result/resultSkin';
import { toItems } from '../../../fight/result/rewards';
import { pvpResultRankComp, showRanking } from '../../../fight/result/statistics/PVPResultRankComp';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';

const AreanPKResultSkin = resultSkin(
  'AreanPKResultSkin',
  'ui_js_shengli',
  gridList('list', { itemRenderer: ItemBase, columns: 5, gap: 10 }),
  pvpResultRankComp('pvpRank'),
);

/** A victory in the rank arena. */
export class ArenaPKResultPanel extends skinned(ResultBasePanel, AreanPKResultSkin) {
  override OnOpen(
    rewards?: Rewards,
    close?: () => void,
    kind?: FightType,
    own?: ResultInfo,
    enemy?: ResultInfo,
    hasNoStatistics = false,
  ): void {
    this.AddClick(this.clsoeBg, this.CloseSelf);
    this.list.dataProvider = toItems(rewards);
    showRanking(this.pvpRank, kind, own, enemy);
    // Passing undefined instead of the fight type is how a fight without statistics is reported.
    this.offerStatistics(hasNoStatistics ? undefined : kind);
    this.begin(close, 5, true);
  }
}
