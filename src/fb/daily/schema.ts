/*
 * Describes the messages of the daily dungeons, the hunt and the personal bosses, and adds their
 * types to the shared `Sproto` interface. The same `records` value serves both purposes, so a
 * field is written down once and the models that read it are checked against it.
 */
import { action, type Defined, define, int, list, text } from '../../net/schema';

/**
 * The number of a field is its Sproto tag, which identifies it on the wire in place of its name;
 * changing one breaks the exchange with a server that keeps the old one.
 */
const records = define({
  /** Uses of today and highest difficulties passed, by dungeon; then how often the one for experience was used, and tries that were bought or came from tickets. */
  sc_material_playerinfo_request: {
    countlist: list('material_count', 0),
    layerlist: list('material_count', 1),
    exptotal: int(2),
    expbuycnt: int(3),
    ticketcnt: int(4),
  },
  material_count: { fbid: int(0), count: int(1) },
  cs_material_exp_level_up_request: action({}),
  cs_material_exp_buy_ticket_request: action({}),
  cs_material_exp_buy_count_request: action({}),
  cs_material_exp_challenge_request: action({}),
  sc_material_exp_rate_request: { level: int(0) },
  sc_material_exp_round_request: { maxround: int(0), round: int(1), refreshtime: int(2) },
  sc_material_exp_update_exp_request: { rewards: list('reward_data', 0) },

  sc_wild_init_info_request: {
    buycount: int(0),
    cooltime: int(1),
    leftcount: int(2),
    recordlist: list('wild_record', 3),
    targetlist: list('wild_target_info', 4),
  },
  wild_record: { win: int(0), name: text(1), time: int(2), rewards: list('reward_data', 3) },
  sc_wild_update_count_request: { buycount: int(0), cooltime: int(1), leftcount: int(2) },
  sc_wild_update_target_request: { targetlist: list('wild_target_info', 0) },
  /** Counts from 1. */
  cs_wild_buy_challenge_count_request: action({}),
  cs_wild_change_target_request: action({}),
  cs_wild_challenge_request: action({ index: int(0) }),

  sc_private_boss_info_request: { list: list('private_boss_count', 0) },
  /** Today, and ever. */
  private_boss_count: { fbid: int(0), daycount: int(1), count: int(2) },
});

/**
 * Merging into the interface is what lets models write `Sproto['material_count']`; it exists for
 * the type checker alone.
 */
declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
