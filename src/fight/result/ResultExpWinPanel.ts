import { CommonUtils } from '../../core/helpers/CommonUtils';
import { GG } from '../../core/registry/GG';
import { progressBar } from '../../engine/ui/ProgressBar';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import type { Rewards } from './BattleDefaultFinishData';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';

const ResultExpWinSkin = resultSkin(
  'ResultExpWinSkin',
  'ui_js_shengli',
  label({ text: '挑战波数', look: 'heading' }),
  progressBar('Bar', { width: 460, height: 34 }),
  label({ text: '获得经验', look: 'heading' }),
  label('exp', { look: 'title', size: 40, text: '0' }),
);

/** The end of a dungeon for experience: how far the player came. */
export class ResultExpWinPanel extends skinned(ResultBasePanel, ResultExpWinSkin) {
  override OnOpen(_rewards?: Rewards, close?: () => void): void {
    this.closeOnTap();
    const { ExpR, ExpMaxR, ExpRe } = GG.ExpFbModel;
    this.Bar.maximum = ExpMaxR;
    this.Bar.value = ExpR;
    if (ExpRe[0]) this.exp.text = CommonUtils.overLength(ExpRe[0].count ?? 0);
    this.begin(close, 5, true);
  }
}
