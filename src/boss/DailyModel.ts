import { BaseSystem } from '../core/registry/BaseSystem';

/** Daily tasks and the medals for them. */
export class DailyModel extends BaseSystem {}
