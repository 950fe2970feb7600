import { GG } from '../../../../core/registry/GG';
import { ArenaNewDayRewardPanel } from '../../../../pvp/ui/ranks/ArenaNewDayRewardPanel';
import { RankRewardWindow } from '../../../../pvp/ui/ranks/RankRewardWindow';
import { CreateTabViewData } from '../../../../ui/framework/TabViewData';
import type { ActivityType16Data } from '../ActivityType16Data';

/** What the places of a contest are worth. */
export class AthleticRankAwardWin extends RankRewardWindow {
  static override TITLE = '排行奖励';
  static openCheck = (id?: unknown): boolean => Boolean(id);

  /** Takes the activity. */
  override OnOpen(id = 0): void {
    const contest = GG.NewActivityModel.GetActivityDataById(id) as ActivityType16Data;
    const config = Object.fromEntries(contest.GetConfig().map((row, at) => [at + 1, row]));
    const myRankFunc = () => contest.GetMyRankAndValue()[0];
    this.commonDialog.SetTabView([CreateTabViewData(ArenaNewDayRewardPanel, { config, myRankFunc })]);
    super.OnOpen();
  }
}
