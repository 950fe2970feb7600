/*
 * Describes the server's messages about the invasion, each field with its kind and its number, and
 * adds the derived types to the common protocol type. Within a record no number may occur twice.
 */
import { type Defined, define, int, ints, list, text } from '../../net/schema';

/**
 * A list names the record of its entries, as mons does with nanman_troop, so renaming a record
 * means changing those strings too.
 */
const records = define({
  /** Life by building, props by kind. */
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
  /** The waves within one battle. */
  sc_nanminvade_fight_info_request: { curRound: int(0), maxRound: int(1) },
  sc_nanmaninvade_genmons_request: { mons: list('nanman_troop', 0) },
  sc_nanminvade_rank_request: { attackinfos: list('nanman_attacker', 0), myRank: int(1) },
  /** The end of a battle: waves beaten, damage done. */
  sc_nanminvade_reward_settlement_request: {
    clearround: int(0),
    damagevalue: int(1),
    fightreward: list('reward_data', 2),
  },
  nanman_attacker: { name: text(0), injure: int(1), sex: int(2), avatarid: int(3), serverid: int(4) },
  nanman_troop: { handler: int(0), cityid: int(1), wave: int(2), hp: int(3) },
});

declare module '../../net/schema' {
  // Merges by declaration: it adds types only and does nothing at run time.
  interface Sproto extends Defined<typeof records> {}
}
