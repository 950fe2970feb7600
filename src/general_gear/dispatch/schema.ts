import { type Defined, define, int, ints, list } from '../../net/schema';

const records = define({
  sc_herodispatch_init_request: { taskList: list('herodispatch_task', 0), dailyTimes: int(1), intelligence: int(2) },
  /** An errand: its place in the list, its row, its `TaskStatus`, and when it ends in server seconds. */
  herodispatch_task: { id: int(0), taskId: int(1), status: int(2), finishTime: int(3), heroList: ints(4) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
