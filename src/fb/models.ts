/** What this folder adds to the registry, by these names. */
export { UserFb } from './campaign/UserFb';
export { ExpFbModel } from './daily/ExpFbModel';
export { MaterialFbModel } from './daily/MaterialFbModel';
export { PersonalBossModel } from './daily/PersonalBossModel';
export { WildModel } from './daily/WildModel';
export { JianMenGuanModel } from './event/JianMenGuanModel';
export { NightAttackModel as nightAttackModel } from './event/NightAttackModel';
export { RankModel as rankModel } from './event/RankModel';
export { TaoFaMJModel } from './event/TaoFaMJModel';
export { BookTowerModel as bookTowerModel } from './ladder/BookTowerModel';
export { GGZJModel } from './ladder/GGZJModel';
export { SCYWModel } from './ladder/SCYWModel';
export { ZhuanZhiTowerModel } from './ladder/ZhuanZhiTowerModel';
export { RedCliffModel } from './pass/RedCliffModel';
export { SiShuiGuanModel } from './pass/SiShuiGuanModel';

/**
 * Adds types alone; this block creates no model.
 */
declare module '../core/registry/GG' {
  // The type is taken from the module's own exports, so a new export above becomes a typed
  // registry entry by itself. The exported alias counts, not the class name: RankModel is found as
  // rankModel, so renaming an alias changes the key.
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
