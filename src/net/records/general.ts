import { action, bool, type Defined, define, int, ints, list, text } from '../schema';

const records = define({
  cs_general_transform_request: action({ dbid: int(0) }),
  cs_general_transform_save_request: action({ save: bool(0) }),
  cs_general_transform_save_response: { ret: bool(0) },

  cs_generalSoul_StoneUp_request: action({ id: int(0), index: int(1) }),
  cs_generalSoul_StoneUp_response: { ret: bool(0) },
  cs_generalSoul_activate_request: action({ id: int(0) }, 'id'),
  cs_generalSoul_activate_response: { ret: bool(0) },
  cs_generalSoul_level_upgrade_request: action({ id: int(0) }),
  cs_generalSoul_level_upgrade_response: { ret: bool(0) },
  cs_generalSoul_outbound_request: action({ id: int(0) }, 'id'),
  cs_generalSoul_outbound_response: { ret: bool(0) },
  cs_generalSoul_shengxing_request: action({ id: int(0) }),
  cs_generalSoul_shengxing_response: { ret: bool(0) },
  cs_generalSoul_telent_upgrade_request: action({ id: int(0), teletnid: int(1) }),
  cs_generalSoul_telent_upgrade_response: { ret: bool(0) },
  cs_generalSoul_zhuhun_request: action({ id: int(0) }),
  cs_generalSoul_zhuhun_response: { ret: bool(0) },

  cs_genaral_soul_strengthen_request: { id: int(0), itemHandles: ints(2) },
  cs_genaral_soul_strengthen_response: { result: int(0) },

  cs_station_GodSoul_Common_request: { index: int(0), pos: int(1), type: int(2) },
  cs_station_bless_devour_request: { id: int(0), cost: list('item_data', 1) },
  cs_station_bless_godRefine_request: { id: int(0), cost: list('item_data', 1) },
  cs_station_bless_level_request: { id: int(0), pos: int(1), count: int(2), index: int(3) },
  cs_station_bless_reset_request: { id: int(0) },
  cs_station_bless_reset_response: { ret: bool(0) },
  cs_station_bless_star_request: { id: int(0), pos: int(1) },

  cs_herocard_Gem_Common_request: action({ type: int(0), handle: int(1), dbid: int(2), pos: int(3), count: int(4) }),
  cs_herocard_Gem_Facto_request: action({ handles: ints(0) }),
  cs_herocard_active_request: action({ id: int(0) }, 'id'),
  cs_herocard_updashi_request: action({ type: int(0) }),
  cs_herocard_uppotential_request: action({ dbid: int(0) }),
  cs_herocard_uppotential_response: { result: bool(0), level: int(1) },
  cs_herocard_upstar_request: action({ id: int(0) }, 'id'),

  cs_herodispatch_refresh_request: action({}),
  cs_herodispatch_accept_request: action({ id: int(0), heroList: ints(1) }),
  cs_herodispatch_finish_request: action({ id: int(0) }, 'id'),
  cs_herodispatch_quick_request: action({ id: int(0) }, 'id'),

  cs_holy_pet_get_info_response: { data: list('holy_pet_msg', 0) },
  cs_holy_pet_get_reward_request: { no: int(0) },
  cs_holy_pet_luck_draw_response: { ret: bool(0), no: int(1), data: list('holy_pet_msg', 2) },
  holy_pet_msg: { name: text(0), id: int(1) },
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
