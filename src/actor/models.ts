/** What this folder adds to the registry, by these names. */
export { ActorModel as actorModel } from './ActorModel';
export { ChangedRoleModel as ChangeRoleModel } from './ChangedRoleModel';
export { GameLogic } from './GameLogic';
export { RoleSkillData } from './RoleSkillData';
export { SubRoles } from './SubRoles';
export { roleSkinModel } from './skin/roleSkinModel';
export { UserTitle } from './skin/UserTitle';
export { UserEquip } from './UserEquip';
export { UserPosition } from './UserPosition';
export { UserRole } from './UserRole';

/**
 * The registry's types follow the export names above, aliases included: the class `ActorModel` is
 * reached as `actorModel`. Renaming an export therefore renames the key that callers of `GG` use.
 */
declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
