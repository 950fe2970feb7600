/*
 * Describes the guild's daily messages as data and derives their TypeScript types from it. Each
 * field has a number, counted from 0 and used once within its record. `list` and `one` refer to
 * another record by its name, so `guild_skill` serves both the full list and the answer to
 * learning one skill. The records beginning with `cs_` are made with `action` and carry no fields.
 */
import { action, bool, type Defined, define, int, ints, list, one, text } from '../net/schema';

/** What members do each day: donations, skills, activity, the feast and the bonfire. */
const records = define({
  sc_guild_donate_ret_request: { result: bool(0), totalNum: int(1) },
  sc_guild_donate_info_request: { totalNum: int(0) },

  sc_guild_skill_info_request: { skillInfos: list('guild_skill', 0) },
  cs_guild_skill_learn_request: action({}),
  sc_guild_skill_learn_ret_request: { skillInfo: one('guild_skill', 0) },
  guild_skill: { posId: int(0), level: int(1) },

  sc_guild_protector_info_request: {
    todayActive: int(0),
    totalActive: int(1),
    protectorLv: int(2),
    lvreward: int(3),
    rewardMark: int(4),
    weekActive: int(5),
    addvalue: int(6),
  },
  sc_guild_protector_task_info_request: { taskinfos: list('guild_protector_task', 0) },
  guild_protector_task: { taskId: int(0), count: int(1) },

  sc_guild_peach_info_request: { rewardMark: int(0), eatStatus: bool(1) },
  sc_guild_peach_record_request: { eatRecord: list('guild_peach_record', 0), peachExp: int(1) },
  sc_guild_peach_record_add_request: { eatRecord: one('guild_peach_record', 0), peachExp: int(1) },
  guild_peach_record: { time: int(0), playerName: text(1), peachId: int(2) },

  cs_guild_bonfire_level_request: action({}),
  cs_guild_bonfire_reward_request: action({}),
  sc_guild_bonfire_request: { open: bool(0), level: int(1), rewardcnt: int(2) },

  sc_guild_map_reward_request: { reward: list('guild_bag', 0) },
  /** A `task_info`. */
  sc_guild_map_one_update_request: { id: int(0), count: int(1), recount: int(2), rewardStatus: bool(3) },
  sc_guild_robot_datas_request: { robotlist: list('guild_robot', 0) },
  guild_robot: { id: int(0), name: text(1), shows: ints(2) },
});

/**
 * Merges these records into the shared `Sproto` interface, so that code elsewhere can write
 * `Sproto['guild_skill']`. The types follow from `records`, so a changed field needs no second
 * edit here.
 */
declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
