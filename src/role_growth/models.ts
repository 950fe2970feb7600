/** What this folder adds to the registry, by these names. */
export { BaGuaPModel } from './bagua/BaGuaPModel';
export { NewDunShuModel } from './dunshu/NewDunShuModel';
export { NewZhenFaModel } from './formation/NewZhenFaModel';
export { RoleGodSoldierModel } from './god_soldier/RoleGodSoldierModel';
export { GuardModel } from './guard/GuardModel';
export { guanghuanModel as ghModel } from './halo/guanghuanModel';
export { DunshuModel } from './holy_sword/DunshuModel';
export { RideModel } from './ride/RideModel';

/**
 * Each name exported above becomes a member of ModelClasses, so renaming an export changes the
 * registry's type too. The import is only a type and loads nothing at run time.
 */
declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
