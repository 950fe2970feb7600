import { skinned } from '../../engine/ui/skin';
import { PagedPopup, pagedPopupSkin } from '../../ui/framework/PagedPopup';

const ArenaNewRankSkin = pagedPopupSkin('ArenaNewRankSkin', '排行奖励');

/** A popup for the pages of a ranking, such as `ArenaNewDayRewardPanel`. Its heirs name them in `GET_TAB_DATAS`. */
export class RankRewardWindow extends skinned(PagedPopup, ArenaNewRankSkin) {}
