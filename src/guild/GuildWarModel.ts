import { BaseSystem } from '../core/registry/BaseSystem';

/** The war between guilds. */
export class GuildWarModel extends BaseSystem {}
