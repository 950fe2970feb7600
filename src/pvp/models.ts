/** What this folder adds to the registry, by these names. */
export { Arena } from './arena/Arena';
export { ArenaWorldModel } from './arena/ArenaWorldModel';
export { QujingModel } from './escort/QujingModel';
export { NmrqModel } from './invasion/NmrqModel';
export { RankingModel } from './ranking/RankingModel';
export { CrossBattleTeamModel } from './team/CrossBattleTeamModel';
export { CrossTeamModel } from './team/CrossTeamModel';
export { GuildTeamModel } from './team/GuildTeamModel';
export { vlwsModel } from './tournament/vlwsModel';

/**
 * Takes its types from the exports above, so a model exported there is known to the registry's
 * types under its export name, with no second list to keep. It has no effect at run time.
 */
declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
