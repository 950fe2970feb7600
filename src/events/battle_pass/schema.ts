/*
 * Describes the messages of the pass and the records nested in them, from which both the runtime
 * schema and the static types follow. A list names its record by a string key of the same
 * definition, so renaming a record means changing each list that refers to it. The number beside a
 * field is its tag and is unique within its record.
 */
import { type Defined, define, int, ints, list } from '../../net/schema';

const records = define({
  sc_order_base_info_request: {
    level: int(0),
    curexp: int(1),
    rgtype: int(2),
    lvreward: ints(3),
    adreward: ints(4),
    dailyexp: int(5),
    ordercoin: int(6),
    dailytasks: list('order_task', 7),
    weektasks: list('order_task', 8),
    seasontasks: list('order_task', 9),
    weekendtime: int(10),
    seasonendtime: int(11),
    ordinary: list('order_ordinary', 12),
  },
  sc_order_update_tasks_request: { tasktype: int(0), tasklist: list('order_task', 1) },
  sc_order_update_base_info_request: { level: int(0), curexp: int(1), rgtype: int(2), dailyexp: int(3) },
  sc_order_update_order_coin_request: { ordercoin: int(0) },
  sc_order_update_ordinary_request: { type: int(0), rgtype: int(1), data: list('order_ordinary_row', 2) },

  order_task: { taskid: int(0), status: int(1), value: int(2) },
  /** A pass of the tower. */
  order_ordinary: { type: int(0), rgtype: int(1), data: list('order_ordinary_row', 2) },
  /** `status`: 1 for the free reward that was taken, 2 for the one of buyers, 3 for both. */
  order_ordinary_row: { id: int(0), status: int(1) },
});

/**
 * Merging into Sproto makes these records known to code that uses the shared schema types, with no
 * second declaration to keep in step.
 */
declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
