/** The pages of this folder to which others lead, or which they show. */
export { NewFashionSkinPanel } from './skin/ui/NewFashionSkinPanel';
export { RoleTitlePanel } from './skin/ui/RoleTitlePanel';
export { GodWeaponSkinPanel, GuardSkinPanel, HaloSkinPanel, RideSkinPanel } from './skin/ui/skinPanels';
export { RoleInfoPanel } from './ui/RoleInfoPanel';
export { RoleSkillPanel } from './ui/RoleSkillPanel';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
