import { bool, type Defined, define, list, one } from '../net/schema';

const records = define({
  sc_friend_follow_data_request: { friendlist: list('friend_follow', 0) },
  friend_follow: { friendInfo: one('player_whole_data', 0), gift: bool(1) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
