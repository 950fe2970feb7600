import { BaseSystem } from '../core/registry/BaseSystem';

/** Teams for battles across servers. */
export class CrossBattleTeamModel extends BaseSystem {}
