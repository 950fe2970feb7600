import { BaseSystem } from '../../core/registry/BaseSystem';

/** Ranks within dungeons. */
export class RankModel extends BaseSystem {}
