import { BaseSystem } from '../core/registry/BaseSystem';

/** Teams for the guild mine. */
export class GangMineTeamModel extends BaseSystem {}
