import { BaseSystem } from '../core/registry/BaseSystem';

/** Leads players to what is shared by several servers. */
export class KuaFuGuideModel extends BaseSystem {}
