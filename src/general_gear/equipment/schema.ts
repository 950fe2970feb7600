import { action, bool, type Defined, define, int, one } from '../../net/schema';

/** `id` is always a place of the formation, from 0 to 9, and `equipPos` a slot there, from 0 to 3. */
const records = define({
  /** A piece of the bag, or 0 to take off what is worn. */
  cs_station_equip_wear_request: action({ id: int(0), itemHandle: int(1), equipPos: int(2) }, 'id', 'equipPos'),
  cs_station_equip_strengthen_request: action({ id: int(0), equipPos: int(1), lv: int(2) }),
  cs_station_equip_golden_upgrade_request: action({ itype: int(0), pos: int(1), equipPos: int(2) }),
  cs_station_equip_golden_upgrade_response: { result: bool(0) },

  sc_station_equip_update_request: { id: int(0), equipPos: int(1), equip: one('station_equip_data', 2) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
