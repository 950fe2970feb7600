import { skinned } from '../../engine/ui/skin';
import type { Rewards } from './BattleDefaultFinishData';
import { fillPair, listNode } from './listNode';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';

const KFBossResultWinSkin = resultSkin(
  'KFBossResultWinSkin',
  'ui_js_shengli',
  listNode('list1', '战斗奖励'),
  listNode('list2', '归属奖励'),
);

/** A victory over a boss of all servers. */
export class KFBossResultWin extends skinned(ResultBasePanel, KFBossResultWinSkin) {
  override OnOpen(rewards?: Rewards, close?: () => void): void {
    fillPair(this.list1, this.list2, rewards);
    this.begin(close, 30);
  }
}
