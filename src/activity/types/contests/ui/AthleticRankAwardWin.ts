/*
 * Shows the rank rewards of one contest in a single tab, handing the tab a table of rewards and a
 * way to ask for the player's place.
 */
import { GG } from '../../../../core/registry/GG';
import { ArenaNewDayRewardPanel } from '../../../../shared/ranks/ArenaNewDayRewardPanel';
import { RankRewardWindow } from '../../../../shared/ranks/RankRewardWindow';
import { CreateTabViewData } from '../../../../ui/framework/TabViewData';
import { ActivityType16Data } from '../ActivityType16Data';

/** What the places of a contest are worth. */
export class AthleticRankAwardWin extends RankRewardWindow {
  static override TITLE = '排行奖励';
  static openCheck = (id = 0): boolean => GG.NewActivityModel.GetActivityDataById(id) instanceof ActivityType16Data;

  /** Takes the activity. */
  override OnOpen(id = 0): void {
    const contest = GG.NewActivityModel.GetActivityDataById(id) as ActivityType16Data | undefined;
    // The keys count from 1, so the first row is found under 1. Without an activity the table is
    // empty.
    const config = Object.fromEntries((contest?.GetConfig() ?? []).map((row, at) => [at + 1, row]));
    // A function, so that the place is read when it is needed and not fixed at opening.
    const myRankFunc = () => contest?.GetMyRankAndValue()[0] ?? 0;
    this.commonDialog.SetTabView([CreateTabViewData(ArenaNewDayRewardPanel, { config, myRankFunc })]);
    super.OnOpen();
  }
}
