import { BaseSystem } from '../core/registry/BaseSystem';

/** The adventure log. */
export class AdventureLogModel extends BaseSystem {}
