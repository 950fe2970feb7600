import { BaseSystem } from '../core/registry/BaseSystem';

/** The knockout tournament. */
export class vlwsModel extends BaseSystem {}
