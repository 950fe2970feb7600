import type { Sproto } from '../net/schema';

type Person = Sproto['player_whole_data'];

/** What the server has told of friends, followers and blocked players. */
export class FriendData {
  /** Whom the player follows, and whether he gave them a coin today. */
  friendsDate: { friendInfo?: Person; gift?: boolean }[] = [];
  blacklistData: Person[] = [];
  /** Whom he might want to follow. */
  referrerDate: Person[] = [];
  /** Who follows him, whether they sent a coin and when, and whether he took it. */
  fansData: { funsInfo?: Person; gift?: boolean; receive?: boolean; gifttime?: number }[] = [];
  /** Coins given and taken today. */
  curCoinNum = 0;
  takeCoinNum = 0;
}
