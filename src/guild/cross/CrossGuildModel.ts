import { BaseSystem } from '../../core/registry/BaseSystem';

/** The war between guilds of several servers. Nothing makes it yet: there are no messages for it. */
export class CrossGuildModel extends BaseSystem {}
