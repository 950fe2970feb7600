import { BaseSystem } from '../core/registry/BaseSystem';

/** The battle that is fought on the battle map. */
export class FightModel extends BaseSystem {}
