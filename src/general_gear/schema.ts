import { type Defined, define, int, ints, list } from '../net/schema';

const records = define({
  /** The place in the formation, the piece in the bag, and the slot. */
  cs_station_equip_wear_request: { id: int(0), itemHandle: int(1), equipPos: int(2) },

  cs_station_treasure_wear_request: { id: int(0), pos: int(1), itemHandle: int(2) },

  sc_herodispatch_init_request: { taskList: list('herodispatch_task', 0), dailyTimes: int(1), intelligence: int(2) },
  /** An errand: its place in the list, its row, 1 while it runs, and when it ends in server seconds. */
  herodispatch_task: { id: int(0), taskId: int(1), status: int(2), finishTime: int(3), heroList: ints(4) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
