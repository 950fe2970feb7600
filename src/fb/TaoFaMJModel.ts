import { BaseSystem } from '../core/registry/BaseSystem';

/** The campaign against the famous generals. */
export class TaoFaMJModel extends BaseSystem {}
