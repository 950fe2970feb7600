import { BaseSystem } from '../core/registry/BaseSystem';

/** The books of battle skills. */
export class DunshuModel extends BaseSystem {}
