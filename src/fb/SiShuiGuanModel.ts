import { BaseSystem } from '../core/registry/BaseSystem';

/** The pass of Sishui. */
export class SiShuiGuanModel extends BaseSystem {}
