import { BaseSystem } from '../core/registry/BaseSystem';

/** Which timed activities are on. */
export class ActivityModel extends BaseSystem {}
