import { bool, type Defined, define, int, ints, list, one, text } from '../net/schema';

const records = define({
  sc_show_other_player_request: {
    dbid: int(0),
    name: text(1),
    sex: int(2),
    job: int(3),
    level: int(4),
    power: int(5),
    vip: int(6),
    guildName: text(7),
    avatarid: int(8),
    /** By `RoleShowType`. */
    shows: ints(9),
  },

  sc_friend_follow_data_request: { friendlist: list('friend_follow', 0) },
  friend_follow: { friendInfo: one('player_whole_data', 0), gift: bool(1) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
