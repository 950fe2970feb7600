/*
 * Describes the messages about professions that pass between client and server, and adds their
 * types to the shared schema. The records with the sc_ prefix carry state such as level,
 * experience, tasks and talents; the cs_ ones are actions, some with a response beside them.
 * Nested data is named by string: a turnjob_info holds lists of turnjob_talent and turnjob_day,
 * and a day holds its turnjob_task entries.
 */
import { action, bool, type Defined, define, int, list, one } from '../../net/schema';

/**
 * The number given to a field is its place in the record, counted from 0 in each one. Both ends
 * must agree on it, so a changed number breaks reading even where the name stays.
 */
const records = define({
  sc_turnjob_info_request: {
    turnjobinfo: list('turnjob_info', 0),
    round: int(1),
    currentday: int(2),
    exp: int(3),
    buyexpcount: int(4),
    todayget: int(5),
    equipjob: int(6),
  },
  sc_turnjob_update_request: { turnjobinfo: one('turnjob_info', 0), round: int(1), currentday: int(2) },
  sc_turnjob_update_task_request: { jobid: int(0), day: int(1), updatetask: one('turnjob_task', 2) },
  sc_turnjob_exp_change_request: { exp: int(0), todayget: int(1) },
  sc_turnjob_talent_skill_change_request: { jobid: int(0), point: int(1) },
  sc_turnjob_talent_update_request: { jobid: int(0), talentskill: one('turnjob_talent', 1) },

  cs_turnjob_new_request: action({ id: int(0) }),
  cs_turnjob_new_response: { result: bool(0) },
  cs_turnjob_takereward_request: action({ stageid: int(0), day: int(1), taskid: int(2) }, 'stageid', 'day', 'taskid'),
  cs_turnjob_use_drag_request: action({}),
  cs_turnjob_uplevel_request: action({ id: int(0) }),
  cs_turnjob_uplevel_response: { result: bool(0) },
  cs_turnjob_buy_exp_request: action({}),
  cs_turnjob_buy_exp_response: { buycount: int(0), addexp: int(1) },
  cs_turnjob_upgrade_talent_request: action({ jobid: int(0), skillid: int(1) }),
  cs_turnjob_equip_turnjob_request: action({ jobid: int(0) }, 'jobid'),
  cs_turnjob_equip_turnjob_response: { jobid: int(0) },

  /** A profession of the player. */
  turnjob_info: {
    jobid: int(0),
    isactive: bool(1),
    level: int(2),
    isusingdrag: bool(3),
    talentpoint: int(4),
    talentskill: list('turnjob_talent', 5),
    tasklist: list('turnjob_day', 6),
  },
  turnjob_talent: { skillid: int(0), level: int(1) },
  turnjob_day: { day: int(0), taskinfo: list('turnjob_task', 1) },
  turnjob_task: { taskid: int(0), progress: int(1), status: int(2) },
});

declare module '../../net/schema' {
  // Merges with the interface of the same name in the schema module, so the types follow the
  // records above without a second list.
  interface Sproto extends Defined<typeof records> {}
}
