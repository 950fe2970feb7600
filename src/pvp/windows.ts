/** The windows of this folder, known by these names to everybody. */
export { ArenaPKResultPanel } from './arena/ui/ArenaPKResultPanel';
export { ArenaRecordPanle } from './arena/ui/ArenaRecordPanle';
export { ArenaWin } from './arena/ui/ArenaWin';
export { UnparalledPromotPanle } from './arena/ui/ladder/UnparalledPromotPanle';
export { UnparalleledRankMainWin } from './arena/ui/ladder/UnparalleledRankMainWin';
export { UnparalleledResultPanle } from './arena/ui/ladder/UnparalleledResultPanle';
export { UnparalleledScoreRankWin } from './arena/ui/ladder/UnparalleledScoreRankWin';
export { UnparallelRecordPanle } from './arena/ui/ladder/UnparallelRecordPanle';
export { ArenaNewRankWin } from './arena/ui/ranks/ArenaNewRankWin';
export { WSZBStarFight } from './arena/ui/WSZBStarFight';
export { ArenaWorldRankRewardsWin } from './arena/ui/world/ArenaWorldRankRewardsWin';
export { ArenaWorldResultWin } from './arena/ui/world/ArenaWorldResultWin';
export { QujingAwardWin } from './escort/ui/QujingAwardWin';
export { QujingChooseWin } from './escort/ui/QujingChooseWin';
export { QujingMainPanel } from './escort/ui/QujingMainPanel';
export { QujingRecordWin } from './escort/ui/QujingRecordWin';
export { QujingRevengeWin } from './escort/ui/QujingRevengeWin';
export { QujingTipPanel } from './escort/ui/QujingTipPanel';
export { NmrqFightView } from './invasion/ui/NmrqFightView';
export { NmrqInspirePanel } from './invasion/ui/NmrqInspirePanel';
export { NmrqMapPanel } from './invasion/ui/NmrqMapPanel';
export { NmrqRankRewardsWin } from './invasion/ui/NmrqRankRewardsWin';
export { NmrqResultPanel } from './invasion/ui/NmrqResultPanel';
export { NmrqUserPropPanel } from './invasion/ui/NmrqUserPropPanel';
export { RankingWin } from './ranking/ui/RankingWin';
export { vlwsDetailWin } from './tournament/ui/vlwsDetailWin';
export { vlwsInfoDetailWin } from './tournament/ui/vlwsInfoDetailWin';
export { vlwsMainWin } from './tournament/ui/vlwsMainWin';
export { vlwsMyRecordWin } from './tournament/ui/vlwsMyRecordWin';
export { vlwsRecordWin } from './tournament/ui/vlwsRecordWin';
export { vlwsResultPanel } from './tournament/ui/vlwsResultPanel';
export { vlwsRewardPreView } from './tournament/ui/vlwsRewardPreView';
export { vlwsTopView } from './tournament/ui/vlwsTopView';
export { vlwsYaTipsWin } from './tournament/ui/vlwsYaTipsWin';
export { ComProbabilityPanel } from './ui/team/ComProbabilityPanel';

declare module '../ui/framework/windows' {
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
