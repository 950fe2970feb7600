import { type Defined, define, int, ints, list } from '../net/schema';

const records = define({
  /** What is worn on the places of the formation, from 0 to 9, whoever stands there. */
  sc_station_init_request: { list: list('station_data', 0) },
  /** All slots of a place in their order. An empty one has the item 0. */
  station_data: { id: int(0), equip: list('station_equip_data', 1), treasure: list('station_treasure_data', 2) },

  sc_herodispatch_init_request: { taskList: list('herodispatch_task', 0), dailyTimes: int(1), intelligence: int(2) },
  /** An errand: its place in the list, its row, 1 while it runs, and when it ends in server seconds. */
  herodispatch_task: { id: int(0), taskId: int(1), status: int(2), finishTime: int(3), heroList: ints(4) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
