import { skinned } from '../../../../engine/ui/skin';
import { PagedPopup, pagedPopupSkin } from '../../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { UnparalleledLastRankPanel } from './UnparalleledLastRankPanel';
import { UnparalleledSeasonRewardPanel } from './UnparalleledSeasonRewardPanel';

const UnparalleledRankMainSkin = pagedPopupSkin('UnparalleledRankMainSkin', '奖励预览');

/** What a season gives, and who was the best in the last one. */
export class UnparalleledRankMainWin extends skinned(PagedPopup, UnparalleledRankMainSkin) {
  static GET_TAB_DATAS = () => tabsOf(UnparalleledSeasonRewardPanel, UnparalleledLastRankPanel);
}
