import { BaseSystem } from '../core/registry/BaseSystem';

/** The idle field. */
export class HangMapModel extends BaseSystem {}
