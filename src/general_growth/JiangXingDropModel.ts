import { BaseSystem } from '../core/registry/BaseSystem';

/** What star hunts drop. */
export class JiangXingDropModel extends BaseSystem {}
