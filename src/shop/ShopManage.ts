import { BaseSystem } from '../core/registry/BaseSystem';

/** The shops' goods and limits. */
export class ShopManage extends BaseSystem {}
