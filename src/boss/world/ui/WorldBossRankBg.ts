import { skinned } from '../../../engine/ui/skin';
import { PagedPopup, PlayerDetailsSkin } from '../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { WorldBossRankRewardPanel } from './WorldBossRankRewardPanel';
import { WorldRankPanle } from './WorldRankPanle';

/** Who has dealt how much to the world boss, and what that is worth. */
export class WorldBossRankBg extends skinned(PagedPopup, PlayerDetailsSkin) {
  static override TITLE = '排名';
  static GET_TAB_DATAS = () => tabsOf(WorldRankPanle, WorldBossRankRewardPanel);
}
