import { BaseSystem } from '../core/registry/BaseSystem';

/** Friends, followers and the blacklist. */
export class FriendModel extends BaseSystem {}
