/** What this folder adds to the registry, by these names. */

export { InviteFriendModel } from './host/InviteFriendModel';
export { PlatformAwardModel } from './host/PlatformAwardModel';
export { RechargeModel } from './RechargeModel';
export { goldSystemModel } from './vip/goldSystemModel';
export { VipModel } from './vip/VipModel';
export { FuliModel } from './welfare/FuliModel';
export { JLMYModel } from './welfare/funds/JLMYModel';
export { PeopleGroupModel } from './welfare/funds/PeopleGroupModel';
export { OpenDayGifModel } from './welfare/OpenDayGifModel';

/**
 * Merges types only and is erased on compilation, so it loads and registers nothing at run time.
 */
declare module '../core/registry/GG' {
  // The module refers to itself, so a class exported above gets its registry key and type without
  // a second list.
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
