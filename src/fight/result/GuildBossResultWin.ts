import { skinned } from '../../engine/ui/skin';
import type { Rewards } from './BattleDefaultFinishData';
import { fillList, listNode } from './pairNode';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { pairRewards, sortRewards } from './rewards';

const GuildBossResultWinSkin = resultSkin(
  'GuildBossResultWinSkin',
  'ui_js_shengli',
  listNode('list1', '联盟奖励'),
  listNode('list2', '个人奖励'),
);

/** A victory over the guild's boss. */
export class GuildBossResultWin extends skinned(ResultBasePanel, GuildBossResultWinSkin) {
  override OnOpen(rewards?: Rewards, close?: () => void): void {
    this.AddClick(this, this.CloseSelf);
    const [first, second] = pairRewards(rewards);
    fillList(this.list1, sortRewards(first));
    fillList(this.list2, sortRewards(second));
    this.begin(close, 30, true);
  }
}
