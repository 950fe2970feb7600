import type { FightType } from '../../battle/constants/FightType';
import { gridList } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import type { ResultInfo, Rewards } from './BattleDefaultFinishData';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { toItems } from './rewards';
import { pvpResultRankComp, showRanking } from './statistics/PVPResultRankComp';

const PvPResultSuccessSkin = resultSkin(
  'PvPResultSuccessSkin',
  'ui_js_shengli',
  gridList('list', { itemRenderer: ItemBase, columns: 5, gap: 10 }),
  pvpResultRankComp('pvpRank'),
);

/** A victory over somebody else's fighters. */
export class PVPResultSuccessPanel extends skinned(ResultBasePanel, PvPResultSuccessSkin) {
  override OnOpen(rewards?: Rewards, close?: () => void, kind?: FightType, own?: ResultInfo, enemy?: ResultInfo): void {
    this.AddClick(this.clsoeBg, this.CloseSelf);
    this.list.dataProvider = toItems(rewards);
    showRanking(this.pvpRank, kind, own, enemy);
    this.offerStatistics(kind);
    this.begin(close, 5, true);
  }
}
