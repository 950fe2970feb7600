import { BaseSystem } from '../core/registry/BaseSystem';

/** Teams of guild members. */
export class GuildTeamModel extends BaseSystem {}
