import { BaseSystem } from '../../core/registry/BaseSystem';

/** Notices that scroll over the screen. */
export class Notice extends BaseSystem {}
