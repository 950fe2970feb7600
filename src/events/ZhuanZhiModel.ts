import { BaseSystem } from '../core/registry/BaseSystem';

/** Professions and their talents. */
export class ZhuanZhiModel extends BaseSystem {}
