/*
 * Describes the server's messages about escorts, rankings and the barbarian invasion, along with
 * the records nested in them, and merges their types into the shared `Sproto` interface.
 */
import { bool, type Defined, define, int, ints, list, one, text } from '../net/schema';

/**
 * Keys become the property names of the types, odd spellings such as `openTIme` included. Nested
 * records are named by string: renaming `escort_record` has to reach both messages that use it.
 * Numbers are distinct within a record, so a new field needs one that is free there.
 */
const records = define({
  sc_escort_info_update_request: {
    escortCount: int(0),
    robCount: int(1),
    status: int(2),
    quality: int(3),
    finishTime: int(4),
    escortTotalCount: int(5),
  },
  sc_escort_record_data_request: { records: list('escort_record', 0) },
  sc_escort_record_update_request: { record: one('escort_record', 0) },
  escort_record: {
    recordId: int(0),
    type: int(1),
    playerId: int(2),
    name: text(3),
    quality: int(4),
    power: int(5),
    time: int(6),
    isWin: bool(7),
    operate: bool(8),
    sex: int(9),
  },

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
  sc_nanminvade_rank_request: { attackinfos: list('nanman_attacker', 0), myRank: int(1) },
  nanman_attacker: { name: text(0), injure: int(1), sex: int(2), avatarid: int(3), serverid: int(4) },
  nanman_troop: { handler: int(0), cityid: int(1), wave: int(2), hp: int(3) },
});

declare module '../net/schema' {
  // The types are derived from `records`, so a field added above appears here without a second
  // declaration.
  interface Sproto extends Defined<typeof records> {}
}
