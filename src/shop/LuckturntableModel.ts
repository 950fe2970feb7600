import { BaseSystem } from '../core/registry/BaseSystem';

/** The lucky turntable. */
export class LuckturntableModel extends BaseSystem {}
