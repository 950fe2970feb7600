import { BaseSystem } from '../core/registry/BaseSystem';

/** Maps of activities. */
export class ActivityCityModel extends BaseSystem {}
