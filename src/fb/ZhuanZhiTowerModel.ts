import { BaseSystem } from '../core/registry/BaseSystem';

/** The tower for changing the profession. */
export class ZhuanZhiTowerModel extends BaseSystem {}
