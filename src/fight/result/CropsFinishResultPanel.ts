import { skinned } from '../../engine/ui/skin';
import type { Rewards } from './BattleDefaultFinishData';
import { fillList, listNode } from './listNode';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { joinRewards } from './rewards';

const ResultWinFinishSkin = resultSkin(
  'ResultWinFinishSkin',
  'ui_js_zhandoujieshu',
  listNode('listG', '队伍奖励'),
  listNode('list', '个人奖励'),
);

/** What the whole event gave to the team and to the player. */
export class CropsFinishResultPanel extends skinned(ResultBasePanel, ResultWinFinishSkin) {
  override OnOpen(team?: Rewards, own?: Rewards): void {
    fillList(this.listG, joinRewards(team));
    fillList(this.list, joinRewards(own));
    this.begin(undefined, 5, false);
  }
}
