import { BaseSystem } from '../../core/registry/BaseSystem';

/** The war between guilds of several servers. It is not used yet: there are no messages for it. */
export class CrossGuildModel extends BaseSystem {}
