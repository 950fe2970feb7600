import { bool, type Defined, define, int, list, one } from '../../net/schema';

const records = define({
  /** Whom the player follows, and whether he gave him a coin today. */
  friend_follow: { friendInfo: one('player_whole_data', 0), gift: bool(1) },
  /** Who follows the player, when he sent a coin, and whether the player took it. */
  friend_fan: { funsInfo: one('player_whole_data', 0), gift: bool(1), receive: bool(2), gifttime: int(3) },

  sc_friend_follow_data_request: { friendlist: list('friend_follow', 0) },
  sc_friend_follow_update_request: { friendinfo: one('friend_follow', 0) },
  sc_friend_funs_data_request: { funslist: list('friend_fan', 0) },
  sc_friend_funs_update_request: { funsinfo: one('friend_fan', 0) },
  sc_friend_funs_remove_request: { dbid: int(0) },
  sc_friend_black_list_request: { blacklist: list('player_whole_data', 0) },
  sc_friend_blacklist_update_request: { blackdata: one('player_whole_data', 0) },
  /** Coins taken and given today. */
  sc_friend_gift_receive_info_request: { receivetime: int(0), gifttime: int(1) },
  sc_friend_follow_nominate_list_request: { playerinfos: list('player_whole_data', 0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
