import { BaseSystem } from '../core/registry/BaseSystem';

/** Purchases that get cheaper together. */
export class PeopleGroupModel extends BaseSystem {}
