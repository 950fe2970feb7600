/*
 * Combines the rewards for places in the cross-server arena with its ranking, as two pages that
 * share one config and one source for the player's rank.
 */
import { GG } from '../../../../core/registry/GG';
import { ArenaNewDayRewardPanel } from '../../../../shared/ranks/ArenaNewDayRewardPanel';
import { RankRewardWindow } from '../../../../shared/ranks/RankRewardWindow';
import { CreateTabViewData } from '../../../../ui/framework/TabViewData';
import { ArenaWorldRankPanel } from './ArenaWorldRankPanel';

/**
 * A function rather than a number, so pages can read the rank after the server has answered.
 */
const myRankFunc = () => GG.ArenaWorldModel.GetMyRank();

/** What places in the arena of all servers are worth, and who holds them. */
export class ArenaWorldRankRewardsWin extends RankRewardWindow {
  static override TITLE = '积分奖励';

  static GET_TAB_DATAS = () => {
    const ranking = { config: GG.Config.txwhRankReward2Config, myRankFunc };
    return [
      CreateTabViewData(ArenaNewDayRewardPanel, { ...ranking, windowTitle: '奖励预览' }),
      CreateTabViewData(ArenaWorldRankPanel, ranking),
    ];
  };

  override OnOpen(page?: number): void {
    super.OnOpen(page);
    // Requested at opening, whichever page comes first.
    GG.ArenaWorldModel.SendRank();
  }
}
