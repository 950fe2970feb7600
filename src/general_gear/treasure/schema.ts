import { action, bool, type Defined, define, int, ints, list, one } from '../../net/schema';

/**
 * Where nothing else is said, `id` is a place of the formation, from 0 to 9, and `pos` a slot there, 0 or 1. Recasting
 * also takes treasures of the bag: then `id` is their handle, and there is no `pos`.
 */
const records = define({
  /** An item of 0 means that nothing is worn. */
  station_treasure_data: {
    id: int(0),
    attrs: list('attribute_data', 1),
    skillIds: ints(2),
    campId: int(3),
    tempAttrs: list('attribute_data', 4),
    tempSkillIds: ints(5),
    attrQuality: int(6),
    tempAttrQuality: int(7),
  },
  sc_station_treasure_update_request: { id: int(0), pos: int(1), treasure: one('station_treasure_data', 2) },
  sc_station_treasure_init_request: { luckTimes: int(0), wishIds: ints(1) },

  cs_station_treasure_wear_request: action({ id: int(0), pos: int(1), itemHandle: int(2) }, 'id', 'pos'),
  cs_station_treasure_wish_request: action({ wishIds: ints(0) }),
  /** A handle. */
  cs_station_treasure_Identify_request: action({ id: int(0) }),
  cs_station_treasure_Identify_response: { ret: bool(0) },
  /** `type` is 1 for the better way. */
  cs_station_treasure_recast_request: action({ id: int(0), pos: int(1), type: int(2) }),
  cs_station_treasure_recast_response: { ret: bool(0) },
  cs_station_treasure_recast_save_request: action({ id: int(0), pos: int(1) }),
  cs_station_treasure_recast_save_response: { ret: bool(0) },
  cs_station_treasure_up_lv_request: action({ handle: int(0), subHandle: ints(1), campId: int(2) }),
  cs_station_treasure_up_lv_response: { ret: bool(0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
