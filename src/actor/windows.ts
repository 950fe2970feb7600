/** The windows of this folder, known by these names to everybody. */
export { AllSkinMainPanel } from './skin/ui/AllSkinMainPanel';
export { ShiZhuanMainPanel } from './skin/ui/ShiZhuanMainPanel';
export { TitleMainPanel } from './skin/ui/TitleMainPanel';
export { ChangedRoleNamePanel } from './ui/ChangedRoleNamePanel';
export { ChangedRoleSexPanel } from './ui/ChangedRoleSexPanel';
export { CreateDefaultRoleView } from './ui/CreateDefaultRoleView';
export { RoleAttrsShowWin } from './ui/RoleAttrsShowWin';
export { RoleSkillUnlockPanel } from './ui/RoleSkillUnlockPanel';
export { RoleTipView } from './ui/RoleTipView';
export { RoleWin } from './ui/RoleWin';

/**
 * Merges the exports above into the WindowClasses interface, so a window added to that list is
 * known there by its type without a second entry. This concerns types alone and leaves nothing at
 * run time.
 */
declare module '../ui/framework/windows' {
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
