import { type Defined, define, int, list, one } from '../net/schema';

const records = define({
  sc_rank_data_request: {
    type: int(0),
    datas: list('rank_data_list', 1),
    selfRank: int(2),
    value: int(3),
    selfdata: one('rank_data_list', 4),
  },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
