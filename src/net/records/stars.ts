import { action, bool, type Defined, define, int, ints, list, one } from '../schema';

const records = define({
  cs_chiefstar_equip_request: action({ index: int(0), pos: int(1), stardbid: int(2) }, 'index', 'pos'),
  cs_chiefstar_equip_response: { ret: bool(0) },
  cs_chiefstar_resolve_request: action({ stardbidlist: ints(0) }),
  cs_chiefstar_resolve_response: { ret: bool(0) },
  cs_chiefstar_shengxing_request: action({ stardbid: int(0), index: int(1), pos: int(2), handlelist: ints(3) }),
  cs_chiefstar_shengxing_response: { ret: bool(0), starlv: int(1) },
  cs_chiefstar_stargaze_request: action({ tendraw: bool(0) }),
  cs_chiefstar_upgrade_request: action({ stardbid: int(0), index: int(1), pos: int(2) }),
  cs_chiefstar_upgrade_response: { ret: bool(0), level: int(1) },

  cs_goldchiestar_activate_request: action({ index: int(0) }),
  cs_goldchiestar_grow_up_request: action({ index: int(0) }),
  cs_goldchiestar_grow_up_response: { ret: bool(0), growlv: int(1) },
  cs_goldchiestar_reset_star_request: action({ index: int(0) }),
  cs_goldchiestar_reset_star_response: { ret: bool(0), startype: ints(1) },
  cs_goldchiestar_reset_talent_request: action({ index: int(0) }),
  cs_goldchiestar_reset_talent_response: {
    ret: bool(0),
    skill: one('specskill_data', 1),
    talentattr: list('attribute_data', 2),
  },
  cs_goldchiestar_reset_type_request: action({ index: int(0) }),
  cs_goldchiestar_reset_type_response: { startype: ints(0) },
  cs_goldchiestar_resonance_request: action({ index: int(0), starlist: ints(1) }),
  cs_goldchiestar_resonance_response: { ret: bool(0), resonlv: int(1) },
  cs_goldchiestar_rise_request: action({ index: int(0), starlist: ints(1) }),
  cs_goldchiestar_rise_response: {
    ret: bool(0),
    starlv: int(1),
    addattr: list('attribute_data', 2),
    startype: ints(3),
  },

  cs_holySoul_adorn_request: { uid: int(0), slot: int(1) },
  cs_holySoul_decompose_request: { uidList: ints(0) },
  cs_holySoul_decompose_response: { res: int(0) },
  cs_holySoul_foundry_request: { type: int(0), autoBuy: int(1) },
  cs_holySoul_foundry_response: { uid: int(0) },
  cs_holySoul_inlay_SoulFairy_request: { slot: int(0), itemid: int(1) },
  cs_holySoul_lock_request: { uid: int(0), type: int(1) },
  cs_holySoul_palace_purchase_request: { type: int(0) },
  cs_holySoul_refine_request: { uid: int(0), type: int(1), lockList: ints(2) },
  cs_holySoul_soulFairy_inherit_request: { be_uid: int(0), uid: int(1) },
  cs_holySoul_soulFairy_upLevel_request: { slot: int(0), cost: list('reward_data', 1) },
  cs_holySoul_swallowSoul_inherit_request: { be_uid: int(0), uid: int(1) },
  cs_holySoul_swallowSoul_upLevel_request: { uid: int(0), autoBuy: int(1) },
  cs_holySoul_upLevel_request: { slot: int(0), autoBuy: int(1) },
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
