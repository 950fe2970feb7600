/** The windows of this folder, known by these names to everybody. */
export { AchievementPanle } from './achievements/ui/AchievementPanle';
export { ZhanLingAdvacedUnlockPanel } from './battle_pass/ui/ZhanLingAdvacedUnlockPanel';
export { ZhanLingBuyLv } from './battle_pass/ui/ZhanLingBuyLv';
export { ZhanLingDrawWin } from './battle_pass/ui/ZhanLingDrawWin';
export { ZhanLingMainPanel } from './battle_pass/ui/ZhanLingMainPanel';
export { ZhanLingTaskMainWin } from './battle_pass/ui/ZhanLingTaskMainWin';
export { ZhanLingUnlockMain } from './battle_pass/ui/ZhanLingUnlockMain';
export { ZhuanZhiHelicopterDanWin } from './class_change/ui/ZhuanZhiHelicopterDanWin';
export { ZhuanZhiMainWin } from './class_change/ui/ZhuanZhiMainWin';
export { ZhuanZhiTalentPanel } from './class_change/ui/ZhuanZhiTalentPanel';
export { ZhuanZhiTalentUpPanel } from './class_change/ui/ZhuanZhiTalentUpPanel';
export { ZhuanZhiTaskMainWin } from './class_change/ui/ZhuanZhiTaskMainWin';
export { ZhuanZhiTaskNoticeWin } from './class_change/ui/ZhuanZhiTaskNoticeWin';
export { ZhuanZhiUpgradePanel } from './class_change/ui/ZhuanZhiUpgradePanel';
export { ADLevelRewardPanel } from './task_events/ui/ADLevelRewardPanel';
export { ADPayRewardPanel } from './task_events/ui/ADPayRewardPanel';
export { ADRewardPanel } from './task_events/ui/ADRewardPanel';
export { ADTipPanel } from './task_events/ui/ADTipPanel';
export { AdventureLogPanel } from './task_events/ui/AdventureLogPanel';
export { DragonTreasurePanel } from './task_events/ui/DragonTreasurePanel';
export { DTAwakenRewardPanel } from './task_events/ui/DTAwakenRewardPanel';
export { DTPayRewardPanel } from './task_events/ui/DTPayRewardPanel';
export { DTRewardPanel } from './task_events/ui/DTRewardPanel';

/**
 * Adds the exports above to WindowClasses, each under its exported name and with the type of its
 * class. The inner './windows' is this module itself, while the declared module is the one in
 * ui/framework, so a new export line is enough to extend the type. The names also occur as plain
 * strings, such as 'ADPayRewardPanel' and 'DTAwakenRewardPanel' in the event records, so renaming
 * an export means changing those too. The declaration exists for the type checker alone and has no
 * effect at run time.
 */
declare module '../ui/framework/windows' {
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
