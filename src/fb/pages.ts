/** The pages of this folder to which others lead, or which they show. */
export { fightBossInfoPanel } from './campaign/ui/fightBossInfoPanel';
export { MapMainPanle } from './campaign/ui/map/MapMainPanle';
export { MainFbPanel } from './daily/ui/hub/MainFbPanel';
export { WildChPanel } from './daily/ui/hunt/WildChPanel';
export { NightAttackPanel } from './event/ui/night/NightAttackPanel';
export { TaoFaMJChallengePanel } from './event/ui/team/TaoFaMJChallengePanel';
export { SCYWPanel } from './ladder/ui/drill/SCYWPanel';
export { GGZJPanel } from './ladder/ui/heaven/GGZJPanel';
export { BookTowerPanel } from './ladder/ui/towers/BookTowerPanel';
export { ZhuanZhiTowerPanel } from './ladder/ui/towers/ZhuanZhiTowerPanel';
export { RedCliffMainPanel } from './pass/ui/redCliff/RedCliffMainPanel';

/**
 * Merges into the interface that the window framework declares; nothing is emitted at run time.
 */
declare module '../ui/framework/windows' {
  // Keys are the export names exactly as spelled, MapMainPanle included, so renaming an export
  // here also renames the page for code that is typed by these keys.
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
