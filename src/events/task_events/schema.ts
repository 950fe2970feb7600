/*
 * Describes the server messages of the two task events by name, field and tag number. Both events
 * share the same four field sets, so changing one set alters the messages of both. The declaration
 * at the end merges the resulting types into Sproto.
 */
import { type Defined, define, int, ints, list } from '../../net/schema';

/** Both events have messages with the same fields. */
const all = { actid: int(0), daycnt: int(1), nums: int(2), reward: ints(3), daylist: list('event_task', 4) };
const tasks = { dayno: int(0), taskList: list('event_task', 1), reachcnt: int(2) };
const boxes = { reward: ints(0), nums: int(1) };
const payments = { recharge: int(0), rewards: ints(1) };

const records = define({
  sc_adventureLog_init_request: all,
  sc_adventureLog_update_task_request: tasks,
  sc_adventureLog_update_boxreward_request: boxes,
  sc_adventureLog_update_rechargereward_request: payments,

  sc_dragonTreasure_init_request: all,
  sc_dragonTreasure_update_task_request: tasks,
  sc_dragonTreasure_update_request: boxes,
  sc_dragonTreasure_update_rechargereward_request: payments,

  event_task: { id: int(0), status: int(1), progress: int(2) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
