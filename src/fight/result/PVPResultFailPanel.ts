import type { FightType } from '../../battle/constants/FightType';
import { skinned } from '../../engine/ui/skin';
import type { ResultInfo, Rewards } from './BattleDefaultFinishData';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { pvpResultRankComp, showRanking } from './statistics/PVPResultRankComp';
import { growthNode, offerGrowth } from './waysToGrow';

const PvPResultFailSkin = resultSkin('PvPResultFailSkin', 'ui_js_shibai', growthNode(), pvpResultRankComp('pvpRank'));

/** A defeat by somebody else's fighters. */
export class PVPResultFailPanel extends skinned(ResultBasePanel, PvPResultFailSkin) {
  override OnOpen(
    _rewards?: Rewards,
    close?: () => void,
    kind?: FightType,
    own?: ResultInfo,
    enemy?: ResultInfo,
  ): void {
    this.AddClick(this.clsoeBg, this.CloseSelf);
    offerGrowth(this);
    showRanking(this.pvpRank, kind, own, enemy);
    this.offerStatistics(kind);
    this.begin(close, 30, false);
  }
}
