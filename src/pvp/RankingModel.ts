import { BaseSystem } from '../core/registry/BaseSystem';

/** The ranking lists. */
export class RankingModel extends BaseSystem {}
