import { BaseSystem } from '../core/registry/BaseSystem';

/** Stars that generals wear. */
export class JiangXingModel extends BaseSystem {}
