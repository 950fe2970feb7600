/*
 * Joins a preview of the rewards and the ranking as two tabs over the same config. The ranking is
 * asked for on each opening, before the base window opens.
 */
import { GG } from '../../../core/registry/GG';
import { ArenaNewDayRewardPanel } from '../../../shared/ranks/ArenaNewDayRewardPanel';
import { RankRewardWindow } from '../../../shared/ranks/RankRewardWindow';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { GcldRankPanel } from './GcldRankPanel';

/** What the places of the conquest are worth, and who has them. */
export class GcldRankRewardsWin extends RankRewardWindow {
  static override TITLE = '积分奖励';
  static GET_TAB_DATAS = () => {
    // The rank is passed as a function, so a tab that calls it after the answer has come gets the
    // new rank.
    const shared = { config: GG.Config.PlunderRankRewardConfig, myRankFunc: () => GG.GcldModel.GetMyRank() };
    return [
      CreateTabViewData(ArenaNewDayRewardPanel, { windowTitle: '奖励预览', ...shared }),
      CreateTabViewData(GcldRankPanel, shared),
    ];
  };

  override OnOpen(page?: number): void {
    GG.GcldModel.SendGetRank();
    super.OnOpen(page);
  }
}
