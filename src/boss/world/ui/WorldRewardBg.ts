/*
 * Supplies a paged popup with its title and two page classes.
 */
import { skinned } from '../../../engine/ui/skin';
import { PagedPopup, PlayerDetailsSkin } from '../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { WorldBossJoinReward } from './WorldBossJoinReward';
import { WorldBossRankReward } from './WorldBossRankReward';

/** What the fight against the world boss brings. */
export class WorldRewardBg extends skinned(PagedPopup, PlayerDetailsSkin) {
  static override TITLE = '奖励预览';
  /**
   * As a function it calls tabsOf only when asked, not while the class is being defined.
   */
  static GET_TAB_DATAS = () => tabsOf(WorldBossRankReward, WorldBossJoinReward);
}
