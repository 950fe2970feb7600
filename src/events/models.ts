/** What this folder adds to the registry, by these names. */
export { userAchievement } from './achievements/userAchievement';
export { ZhanLingModel } from './battle_pass/ZhanLingModel';
export { ZhuanZhiModel } from './class_change/ZhuanZhiModel';
export { AdventureLogModel } from './task_events/AdventureLogModel';
export { DragonTreasureModel } from './task_events/DragonTreasureModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
