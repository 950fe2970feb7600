import { skinned } from '../../engine/ui/skin';
import type { Rewards } from './BattleDefaultFinishData';
import { fillPair, listNode } from './listNode';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';

const GuildBossResultWinSkin = resultSkin(
  'GuildBossResultWinSkin',
  'ui_js_shengli',
  listNode('list1', '联盟奖励'),
  listNode('list2', '个人奖励'),
);

/** A victory over the guild's boss. */
export class GuildBossResultWin extends skinned(ResultBasePanel, GuildBossResultWinSkin) {
  override OnOpen(rewards?: Rewards, close?: () => void): void {
    this.closeOnTap();
    fillPair(this.list1, this.list2, rewards);
    this.begin(close, 30, true);
  }
}
