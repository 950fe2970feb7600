/*
 * Describes the records for the main city and for activity maps, both as data for `define` and as
 * types. Records refer to others by name, so `map_entity` and `map_entity_shows` serve the
 * messages of both places. The types are derived from the same object and merged into `Sproto`,
 * which keeps the two from drifting apart.
 */
import { type Defined, define, int, ints, list, one, text } from '../../net/schema';

/**
 * The number of a field is its sproto tag, by which it is told apart in the encoded data, so both
 * ends must agree on it. The same name can differ between records: `playerid` is 0 in
 * `sc_maincity_entity_move_request` but 1 in `sc_map_entity_move_request`, after `mapid`.
 */
const records = define({
  // The main city

  sc_enter_maincity_request: { line: int(0), infos: list('sline_infos', 1) },
  sc_maincity_entitys_request: { entitydatas: list('map_entity', 0) },
  sc_maincity_entity_leave_request: { playerid: int(0) },
  sc_maincity_entity_move_request: { playerid: int(0), dir: int(1), x: int(2), y: int(3) },
  sc_maincity_entity_updateid_request: { playerid: int(0), shows: one('map_entity_shows', 1) },
  /** An `optype` of 1 only adds to what was told before. */
  sc_maincity_treasure_box_list_request: {
    status: int(0),
    optype: int(1),
    box_list: list('treasure_box', 2),
    receivecnt: int(3),
    boxcnt: int(4),
    starttime: int(5),
    round: int(6),
  },
  sc_maincity_treasure_box_info_request: {
    optype: int(0),
    box_info: one('treasure_box', 1),
    operator: int(2),
    boxcnt: int(3),
  },
  sc_maincity_treasure_box_status_request: { status: int(0) },
  /** In a cell. */
  treasure_box: { boxid: int(0), x: int(1), y: int(2) },

  // Maps of activities

  sc_map_enter_request: { mapid: int(0), camp: int(1) },
  sc_map_entitys_request: { entitydatas: list('map_entity', 0) },
  sc_map_entity_leave_request: { mapid: int(0), playerid: int(1) },
  sc_map_entity_move_request: { mapid: int(0), playerid: int(1), dir: int(2), x: int(3), y: int(4) },
  sc_map_entity_updateid_request: { mapid: int(0), playerid: int(1), shows: one('map_entity_shows', 2) },
  sc_map_update_entity_status_request: { mapid: int(0), playerid: int(1), status: int(2) },

  /** Someone on one of these maps; with a `monid` it is a monster. */
  map_entity: {
    playerid: int(0),
    x: int(1),
    y: int(2),
    shows: one('map_entity_shows', 3),
    monid: int(4),
    camp: int(5),
    status: int(6),
  },
  /** `shows` goes by `RoleShowType`. */
  map_entity_shows: { sex: int(0), name: text(1), shows: ints(2), godtp: int(3), godlv: int(4) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
