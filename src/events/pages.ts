/** The pages of this folder to which others lead, or which they show. */

export { ZhanLingHighUnlock } from './battle_pass/ui/unlockPages';
export { ZhanLingReward } from './battle_pass/ui/ZhanLingReward';
export { ZhanLingZhanJiangInfoPanel } from './battle_pass/ui/ZhanLingZhanJiangInfoPanel';
export { ZhuanZhiMainPanel } from './class_change/ui/ZhuanZhiMainPanel';
export { ZhuanZhiTaskMainPanel } from './class_change/ui/ZhuanZhiTaskMainPanel';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
