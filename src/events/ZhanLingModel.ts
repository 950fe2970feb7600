import { BaseSystem } from '../core/registry/BaseSystem';

/** The season's battle pass. */
export class ZhanLingModel extends BaseSystem {}
