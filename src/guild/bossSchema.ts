/*
 * Describes the fields of the messages about the guild's bosses and adds their types to the shared
 * `Sproto` interface. Each field has a number that is unique within its record, and both ends must
 * agree on it. A `list` names the record of its entries, so `guild_chief_rank` serves two messages
 * here.
 */
import { action, type Defined, define, int, list, text } from '../net/schema';

/** The boss of the guild's boss map, and those of the chapters. */
const records = define({
  sc_guild_boss_status_info_request: { status: int(0), killname: text(1), pretime: int(2) },
  sc_guild_boss_update_deadtime_request: { deadtime: int(0) },
  cs_guild_boss_revive_request: action({}),
  sc_guild_boss_rank_list_request: { ranktype: int(0), list: list('guild_boss_rank', 1) },
  /** Guilds are told with their damage as `damage` or as `injure`. */
  guild_boss_rank: { name: text(0), damage: int(1), injure: int(2) },
  sc_guild_boss_update_damage_request: { damage: int(0), rank: int(1) },
  sc_guild_boss_finish_result_request: { grewards: list('reward_data', 0), prewards: list('reward_data', 1) },

  sc_guild_new_boss_one_boss_request: { bossid: int(0), hpperc: int(1), ranktop: list('guild_chief_rank', 2) },
  cs_guild_new_boss_buy_count_request: action({}),
  sc_guild_new_boss_base_info_request: { buffcnt: int(0), bufftime: int(1), curboss: int(2), msgtime: int(3) },
  sc_guild_new_boss_rank_info_request: { bossid: int(0), ranklist: list('guild_chief_rank', 1) },
  guild_chief_rank: { playerid: int(0), name: text(1), level: int(2), sex: int(3), damage: int(4) },
  sc_guild_new_boss_update_count_request: { buycnt: int(0), leftcnt: int(1), damageboss: int(2), damageval: int(3) },
});

/**
 * Merges with the interface declared in the schema module, so the types follow `records` without
 * being written twice.
 */
declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
