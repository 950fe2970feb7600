import { BaseSystem } from '../core/registry/BaseSystem';

/** The new books of battle skills. */
export class NewDunShuModel extends BaseSystem {}
