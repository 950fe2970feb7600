/** What this folder adds to the registry, by these names. */

export { DeityEquipModel } from './deity/DeityEquipModel';
export { ForgeModel } from './forge/ForgeModel';
export { UserBag } from './UserBag';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
