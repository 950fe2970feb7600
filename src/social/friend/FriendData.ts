import type { Sproto } from '../../net/schema';

export type Person = Sproto['player_whole_data'];
export type Follow = Sproto['friend_follow'];
export type Fan = Sproto['friend_fan'];

/** The lists of the friends' window, and how it shows the players on them. */
export type FriendState = 'friend' | 'fans' | 'blacklist' | 'referrer';

/** What the server has told of friends, followers and blocked players. */
export class FriendData {
  /** Whom the player follows. */
  friendsDate: Follow[] = [];
  blacklistData: Person[] = [];
  /** Whom he might want to follow. */
  referrerDate: Person[] = [];
  /** Who follows him. */
  fansData: Fan[] = [];
  /** Coins given and taken today. */
  curCoinNum = 0;
  takeCoinNum = 0;
  /** The list whose rows are built now. */
  curState: FriendState = 'friend';
}
