import { BaseSystem } from '../core/registry/BaseSystem';

/** The world boss that players fight over. */
export class BoPvPModel extends BaseSystem {}
