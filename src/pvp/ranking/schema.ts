/*
 * Declares the ranking and worship messages and merges their types into the shared `Sproto`
 * interface, where other modules look them up by message name.
 */
import { action, type Defined, define, int, list, one } from '../../net/schema';

const records = define({
  sc_rank_data_request: {
    type: int(0),
    datas: list('rank_data_list', 1),
    selfRank: int(2),
    value: int(3),
    selfdata: one('rank_data_list', 4),
  },
  /** 0 while the player may still worship today. */
  cs_rank_worship_request: action({}),
  sc_rank_worship_request: { status: int(0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
