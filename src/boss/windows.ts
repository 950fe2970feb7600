/** The windows of this folder, known by these names to everybody. */

export { DailyFomalhautMain } from './daily/ui/bounties/DailyFomalhautMain';
export { DailyFomalhautTaskPanel } from './daily/ui/bounties/DailyFomalhautTaskPanel';
export { ActAwardPreview } from './daily/ui/calendar/ActAwardPreview';
export { DailyMainWin } from './daily/ui/DailyMainWin';
export { DailyMoreWin } from './daily/ui/DailyMoreWin';
export { DailyOfficialRewardWin } from './daily/ui/official/DailyOfficialRewardWin';
export { DailyOfficialShowUpWin } from './daily/ui/official/DailyOfficialShowUpWin';
export { DailyOfficialUpgradeWin } from './daily/ui/official/DailyOfficialUpgradeWin';
export { DailyExpRetrieveWin } from './daily/ui/retrieval/DailyExpRetrieveWin';
export { DailyRetrievePopWin } from './daily/ui/retrieval/DailyRetrievePopWin';
export { ResRetrieveCount } from './daily/ui/retrieval/ResRetrieveCount';
export { DailyAwardView } from './daily/ui/tasks/DailyAwardView';
export { AnswerLayer } from './quiz/ui/AnswerLayer';
export { AnswerRankWin } from './quiz/ui/AnswerRankWin';
export { AnswerResultLayer } from './quiz/ui/AnswerResultLayer';
export { BossMainPanel } from './ui/BossMainPanel';
export { FbossInFightPanel } from './ui/FbossInFightPanel';
export { ComRebirthPanel } from './ui/inMap/ComRebirthPanel';
export { CrossPublicInMapPanel } from './ui/inMap/CrossPublicInMapPanel';
export { PublicInMapPanel } from './ui/inMap/PublicInMapPanel';
export { WorldInMapPanel } from './ui/inMap/WorldInMapPanel';
export { WorldInPanel } from './ui/inMap/WorldInPanel';
export { BossKillRecordPanel } from './ui/rewards/BossKillRecordPanel';
export { CrossBossHurtRecordPanel, CrossBossRewardPanel, CrossPublicRewardBg } from './ui/rewards/CrossPublicRewardBg';
export { CrossPublicBossRankBg, PublicBossRankBg } from './ui/rewards/PublicBossRankBg';
export { BossHurtRecordPanel, BossRewardPanel, PublicRewardBg } from './ui/rewards/PublicRewardBg';
export { PublicBossTipPanel } from './ui/shared/PublicBossTipPanel';
export { WorldBoPvPPanel } from './world/ui/WorldBoPvPPanel';
export { WorldBossJoinReward } from './world/ui/WorldBossJoinReward';
export { WorldBossMain } from './world/ui/WorldBossMain';
export { WorldBossPanel } from './world/ui/WorldBossPanel';
export { WorldBossRankBg } from './world/ui/WorldBossRankBg';
export { WorldBossRankReward } from './world/ui/WorldBossRankReward';
export { WorldRewardBg } from './world/ui/WorldRewardBg';

declare module '../ui/framework/windows' {
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
