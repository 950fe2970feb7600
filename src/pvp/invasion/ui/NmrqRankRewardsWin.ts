/*
 * Shows the damage ranking and a preview of its rewards as two tabs that share one reward table
 * and one source for the player's own place.
 */
import { GG } from '../../../core/registry/GG';
import { ArenaNewDayRewardPanel } from '../../../shared/ranks/ArenaNewDayRewardPanel';
import { RankRewardWindow } from '../../../shared/ranks/RankRewardWindow';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { NmrqRankPanel } from '../../ui/ranks/NmrqRankPanel';

/** Who deals how much against the invaders, and what the places are worth. */
export class NmrqRankRewardsWin extends RankRewardWindow {
  static override TITLE = '积分奖励';
  /**
   * A function, so the configuration is read when the tabs are asked for and not while the module
   * loads.
   */
  static GET_TAB_DATAS = () => {
    const shared = {
      config: GG.Config.nanmanRankRewardConfig,
      // Read anew at each call, and 0 until the ranking has arrived.
      myRankFunc: () => GG.NmrqModel.rankData?.myRank ?? 0,
    };
    return [
      CreateTabViewData(NmrqRankPanel, shared),
      CreateTabViewData(ArenaNewDayRewardPanel, { windowTitle: '奖励预览', ...shared }),
    ];
  };

  override OnOpen(page?: number): void {
    GG.NmrqModel.SendGetRank();
    super.OnOpen(page);
  }
}
