/*
 * Builds the five pages of the arena's ranking window and ties red dots to two of them. The
 * ranking page and the daily rewards share one config and one way to get the player's rank, the
 * weekly rewards use a second config, and the two goal pages get no data from here. OnOpen relies
 * on the order in GET_TAB_DATAS.
 */
import { GG } from '../../../../core/registry/GG';
import { TagType } from '../../../../redpoint/constants/TagType';
import { ArenaNewDayRewardPanel } from '../../../../shared/ranks/ArenaNewDayRewardPanel';
import { ArenaNewRankMainPanel } from '../../../../shared/ranks/ArenaNewRankMainPanel';
import { RankRewardWindow } from '../../../../shared/ranks/RankRewardWindow';
import { CreateTabViewData } from '../../../../ui/framework/TabViewData';
import { ArenaWeeklyRewardPanel } from '../../../ui/ranks/ArenaWeeklyRewardPanel';
import { ArenaNewReachRewardPanel, ArenaWeeklyReachPanel } from './goalPages';

const myRankFunc = () => GG.Arena.getMyRank();
/**
 * Positions in GET_TAB_DATAS, counted from 0: 2 is ArenaNewReachRewardPanel and 4 is
 * ArenaWeeklyReachPanel. Moving a page means changing these too, or its dot lands on another tab.
 */
const [placeGoals, weeklyGoals] = [2, 4];

/** The ranking of the arena, and everything that it gives. */
export class ArenaNewRankWin extends RankRewardWindow {
  static override TITLE = '排行榜';

  static GET_TAB_DATAS = () => {
    const { ArenaRankRewardConfig, ArenaRankReward2Config } = GG.Config;
    const daily = { config: ArenaRankRewardConfig, myRankFunc };
    return [
      CreateTabViewData(ArenaNewRankMainPanel, daily),
      CreateTabViewData(ArenaNewDayRewardPanel, daily),
      CreateTabViewData(ArenaNewReachRewardPanel),
      CreateTabViewData(ArenaWeeklyRewardPanel, { config: ArenaRankReward2Config, myRankFunc }),
      CreateTabViewData(ArenaWeeklyReachPanel),
    ];
  };

  override OnOpen(page?: number): void {
    super.OnOpen(page);
    this.registerTag(TagType.ArenaRank, this.commonDialog.GetTalRedTarget(placeGoals)!);
    this.registerTag(TagType.ArenWeekRecah, this.commonDialog.GetTalRedTarget(weeklyGoals)!);
  }
}
