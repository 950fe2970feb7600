/** What this folder adds to the registry, by these names. */
export { DispatchModel } from './dispatch/DispatchModel';
export { MagicWeaponModel } from './divine_weapon/MagicWeaponModel';
export { HeroEquipModel } from './equipment/HeroEquipModel';
export { NewHandbookModel } from './handbook/NewHandbookModel';
export { MingjiangluModel } from './record/MingjiangluModel';
export { HeroTreasureModel } from './treasure/HeroTreasureModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
