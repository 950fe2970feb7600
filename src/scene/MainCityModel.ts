import { BaseSystem } from '../core/registry/BaseSystem';

/** The main city. */
export class MainCityModel extends BaseSystem {}
