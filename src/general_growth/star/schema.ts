import { action, type Defined, define, int, list, one } from '../../net/schema';

const records = define({
  /** A star with the item 0 is an empty slot. */
  sc_chiefstar_equiplist_request: { starlist: list('chiefstar_info', 0) },
  sc_chiefstar_equip_update_request: { info: one('chiefstar_info', 0) },
  /** The tier that the next gaze has. */
  sc_chiefstar_stargaze_request: { level: int(0), rewards: list('reward_data', 1) },
  cs_chiefstar_tored_request: action({}),
  sc_chiefstar_tored_ret_request: { level: int(0) },
  sc_goldchiestar_info_request: { starlist: list('goldchiestar_data', 0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
