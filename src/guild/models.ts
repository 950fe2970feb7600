/** What this folder adds to the registry, by these names. */

export { GcldModel } from './conquest/GcldModel';
export { GangMapModel } from './GangMapModel';
export { GangModel } from './GangModel';
export { GangMineTeamModel } from './team/GangMineTeamModel';
export { GuildWarModel } from './war/GuildWarModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
