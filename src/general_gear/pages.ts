/** The pages of this folder to which others lead, or which they show. */
export { GeneralEquipMainPanel } from './equipment/ui/GeneralEquipMainPanel';
export { HeroEquipBereborn } from './equipment/ui/hall/HeroEquipBereborn';
export { HeroEquipForge } from './equipment/ui/hall/HeroEquipForge';
export { HeroEquipStar } from './equipment/ui/hall/HeroEquipStar';
export { MjlMainPanel } from './record/ui/MjlMainPanel';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
