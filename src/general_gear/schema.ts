import { type Defined, define, int, list } from '../net/schema';

const records = define({
  /** What is worn on the places of the formation, from 0 to 9, whoever stands there. */
  sc_station_init_request: { list: list('station_data', 0) },
  /** All slots of a place in their order. An empty one has the item 0. */
  station_data: { id: int(0), equip: list('station_equip_data', 1), treasure: list('station_treasure_data', 2) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
