import type { FightType } from '../../battle/constants/FightType';
import { skinned } from '../../engine/ui/skin';
import type { Rewards } from './BattleDefaultFinishData';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { growthNode, offerGrowth } from './waysToGrow';

const ResultFailSkin = resultSkin('ResultFailSkin', 'ui_js_shibai', growthNode());

/** A defeat. */
export class ResultFailPanel extends skinned(ResultBasePanel, ResultFailSkin) {
  override OnOpen(
    _rewards?: Rewards,
    close?: () => void,
    _result?: number,
    _report?: undefined,
    kind?: FightType,
  ): void {
    this.closeOnTap();
    offerGrowth(this);
    this.offerStatistics(kind);
    this.begin(close, 30, false);
  }
}
