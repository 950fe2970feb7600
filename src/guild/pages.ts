/** The pages of this folder to which others lead, or which they show. */
export { GangBossPanel } from './boss/ui/GangBossPanel';
export { lmzbMapPanel } from './castle/ui/lmzbMapPanel';
export { GcldPanel } from './conquest/ui/GcldPanel';
export { CropsPanel } from './rob/ui/CropsPanel';
export { GangTaskPanel } from './ui/activities/GangTaskPanel';
export { GangPantaoYuanPanel } from './ui/feast/GangPantaoYuanPanel';
export { GangInfoMainPanel } from './ui/home/GangInfoMainPanel';
export { GangSkillListView } from './ui/skills/GangSkillListView';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
