/** The windows of this folder, known by these names to everybody. */
export { MainHualunView } from './hud/MainHualunView';
export { FightInspirePanle } from './hud/side/FightInspirePanle';
export { FightShowAttrsWin } from './hud/side/FightShowAttrsWin';
export { BaguaSkillShowPanel } from './hud/splash/BaguaSkillShowPanel';
export { FightCrossingView } from './hud/splash/FightCrossingView';
export { HeJiEffectPanel } from './hud/splash/HeJiEffectPanel';
export { SkillImgShowPanel } from './hud/splash/SkillImgShowPanel';
export { WinEffect } from './hud/splash/WinEffect';
export { FubenTopPlanel } from './hud/top/FubenTopPlanel';
export { BossShellRewardsPanel } from './result/BossShellRewardsPanel';
export { CommonRewardsPanel } from './result/CommonRewardsPanel';
export { CropsFinishResultPanel } from './result/CropsFinishResultPanel';
export { CropsResultFailPanel } from './result/CropsResultFailPanel';
export { CrossResultWinPanel } from './result/CrossResultWinPanel';
export { GuildBossResultWin } from './result/GuildBossResultWin';
export { KFBossResultWin } from './result/KFBossResultWin';
export { PVPResultFailPanel } from './result/PVPResultFailPanel';
export { PVPResultSuccessPanel } from './result/PVPResultSuccessPanel';
export { ResultExpWinPanel } from './result/ResultExpWinPanel';
export { ResultFailPanel } from './result/ResultFailPanel';
export { ResultWinBarPanel } from './result/ResultWinBarPanel';
export { ResultWinNoStarPanel } from './result/ResultWinNoStarPanel';
export { ResultWinPanel } from './result/ResultWinPanel';
export { ResultBattleStatisticsWin } from './result/statistics/ResultBattleStatisticsWin';
export { WorldFinalResultPanel } from './result/WorldFinalResultPanel';
export { WorldResultPanel } from './result/WorldResultPanel';

/**
 * Merges the exports above into the WindowClasses interface of the window framework. A class
 * becomes a member under its exported name, so renaming an export also renames the key by which
 * typed callers refer to the window. The augmentation exists for the type checker alone and adds
 * no import at run time.
 */
declare module '../ui/framework/windows' {
  // The body stays empty because the members come from the extends clause: typeof import yields
  // this module's own exports as a type, with './windows' resolved from this folder. A window
  // added to the list above is therefore typed without a change here, and Readonly keeps callers
  // from assigning to a member.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
