import { skinned } from '../../engine/ui/skin';
import type { Rewards } from './BattleDefaultFinishData';
import { fillList, listNode } from './pairNode';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { pairRewards, sortRewards } from './rewards';

const KFBossResultWinSkin = resultSkin(
  'KFBossResultWinSkin',
  'ui_js_shengli',
  listNode('list1', '战斗奖励'),
  listNode('list2', '归属奖励'),
);

/** A victory over a boss of all servers. */
export class KFBossResultWin extends skinned(ResultBasePanel, KFBossResultWinSkin) {
  override OnOpen(rewards?: Rewards, close?: () => void): void {
    const [first, second] = pairRewards(rewards);
    fillList(this.list1, sortRewards(first));
    fillList(this.list2, sortRewards(second));
    this.begin(close, 30);
  }
}
