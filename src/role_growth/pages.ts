/** The pages of this folder to which others lead, or which they show. */
export { NewDunShuZhuLingPanel } from './dunshu/ui/NewDunShuZhuLingPanel';
export { NewZhenFaMainPanel } from './formation/ui/NewZhenFaMainPanel';
export { NewZhenFaSkinPanel } from './formation/ui/NewZhenFaSkinPanel';
export { RoleGodSoldierPanel } from './god_soldier/ui/RoleGodSoldierPanel';
export { GuardUpLevel } from './guard/ui/GuardUpLevel';
export { ghMainPlane } from './halo/ui/ghMainPlane';
export { RideUpLevel } from './ride/ui/RideUpLevel';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
