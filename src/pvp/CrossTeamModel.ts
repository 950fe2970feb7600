import { BaseSystem } from '../core/registry/BaseSystem';

/** Teams across servers. */
export class CrossTeamModel extends BaseSystem {}
