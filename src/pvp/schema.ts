import { type Defined, define, int, ints, list, one } from '../net/schema';

const records = define({
  sc_rank_data_request: {
    type: int(0),
    datas: list('rank_data_list', 1),
    selfRank: int(2),
    value: int(3),
    selfdata: one('rank_data_list', 4),
  },
  /** The barbarian invasion: life by building, props by kind. */
  sc_nanminvade_info_request: {
    curRound: int(0),
    cityHp: ints(1),
    inspireTime: int(2),
    propNum: ints(3),
    openTIme: int(4),
    endTIme: int(5),
    challgCD: int(6),
  },
  sc_nanminvade_update_hp_request: { cityHp: ints(0) },
  sc_nanmaninvade_genmons_request: { mons: list('nanman_troop', 0) },
  nanman_troop: { handler: int(0), cityid: int(1), wave: int(2), hp: int(3) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
