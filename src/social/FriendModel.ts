import { BaseSystem } from '../core/registry/BaseSystem';

declare module '../config/tables' {
  interface ConfigTables {
    /** Friendship coins that can be given and taken in a day. */
    FriendBaseConfig: { givecoin: number; receivecoin: number };
  }
}

export interface FriendData {
  /** Whom the player follows, and whether he gave them a coin today. */
  friendsDate: { gift: boolean }[];
  /** Who follows him, whether they sent a coin, and whether he took it. */
  fansData: { gift: boolean; receive: boolean }[];
  /** Coins given and taken today. */
  curCoinNum: number;
  takeCoinNum: number;
}

/** Friends, followers and the blacklist. */
export class FriendModel extends BaseSystem {
  readonly FriendData: FriendData = { friendsDate: [], fansData: [], curCoinNum: 0, takeCoinNum: 0 };
}
