import { BaseSystem } from '../core/registry/BaseSystem';
import { FriendData } from './FriendData';

declare module '../config/tables' {
  interface ConfigTables {
    /** Friendship coins that can be given and taken in a day. */
    FriendBaseConfig: { givecoin: number; receivecoin: number };
  }
}

/** Friends, followers and the blacklist. */
export class FriendModel extends BaseSystem {
  readonly FriendData = new FriendData();
}
