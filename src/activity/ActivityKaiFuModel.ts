import { BaseSystem } from '../core/registry/BaseSystem';

/** Activities that start with a server's opening. */
export class ActivityKaiFuModel extends BaseSystem {}
