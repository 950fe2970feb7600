/*
 * Describes the messages about battle results and sweeps field by field, and adds their types to
 * the shared protocol. The numbers are the tags by which Sproto finds a field, so they must agree
 * with the server.
 */
import { action, type Defined, define, int, ints, list, one } from '../net/schema';

/** How battles ended. */
const records = define({
  sc_raid_chapter_boss_result_request: {
    result: int(0),
    rewards: list('reward_data', 1),
    star: int(2),
    damage: int(3),
    starsDetail: ints(4),
    owner: one('result_info', 5),
    enemy: one('result_info', 6),
    hp: int(7),
    maxhp: int(8),
    count: int(9),
    total: int(10),
  },
  sc_raid_sweep_reward_request: { result: int(0), rewards: list('reward_data', 1) },
  sc_guild_castle_result_request: { result: int(0), damage: int(1), hpperc: int(2), castleid: int(3) },
  cs_teamrob_change_batch_request: action({}),
  sc_teamrob_quick_rob_result_request: { result: int(0), rewards: list('reward_data', 1) },
});

/**
 * Declaration merging derives the types from the records above, so a new field there is typed
 * without a second entry here.
 */
declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
