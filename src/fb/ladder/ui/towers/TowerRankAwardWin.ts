/*
 * Gives the two reward windows for tower rankings their tabs: each hands its tower to pagesOf,
 * which builds a single page from that tower's bands and rank.
 */
import { ArenaNewDayRewardPanel } from '../../../../shared/ranks/ArenaNewDayRewardPanel';
import { RankRewardWindow } from '../../../../shared/ranks/RankRewardWindow';
import { CreateTabViewData, type TabViewData } from '../../../../ui/framework/TabViewData';
import { bookTower, jobTower, type Tower } from './towers';

const pagesOf = ({ bands, model }: Tower): TabViewData[] => [
  CreateTabViewData(ArenaNewDayRewardPanel, {
    windowTitle: '排行奖励',
    config: bands(),
    // Passed as a function, so the rank is read when it's called, not when the tab is built.
    myRankFunc: () => model().myRank,
  }),
];

/** What the places in the ranking of a tower are worth. */
export class BookTowerRankAwardWin extends RankRewardWindow {
  static GET_TAB_DATAS = () => pagesOf(bookTower);
}

export class ZhuanZhiTowerRankAwardWin extends RankRewardWindow {
  static GET_TAB_DATAS = () => pagesOf(jobTower);
}
