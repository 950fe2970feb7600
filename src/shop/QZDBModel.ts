import { BaseSystem } from '../core/registry/BaseSystem';

/** The draw for many players. */
export class QZDBModel extends BaseSystem {}
