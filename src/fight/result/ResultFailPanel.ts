import type { FightType } from '../../battle/constants/FightType';
import { skinned } from '../../engine/ui/skin';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { growthNode, offerGrowth } from './waysToGrow';

const ResultFailSkin = resultSkin('ResultFailSkin', 'ui_js_shibai', growthNode());

/** A defeat. */
export class ResultFailPanel extends skinned(ResultBasePanel, ResultFailSkin) {
  override OnOpen(
    _rewards?: unknown,
    close?: () => void,
    _result?: unknown,
    _report?: unknown,
    kind?: FightType,
  ): void {
    this.closeOnTap();
    offerGrowth(this);
    this.offerStatistics(kind);
    this.begin(close, 30, false);
  }
}
