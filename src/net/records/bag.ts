/*
 * Describes the bodies for the bag, for compounding items, and for gems and equipment. Requests
 * point at items by handle or id, or at a slot or position, and many replies bring just a flag,
 * ret or suc. Compounding uses two parts of its own, compound_equip and compound_hero, each listed
 * by the request that is named after it or its items.
 */
import { action, bool, type Defined, define, int, ints, list, one } from '../schema';

/**
 * cs_compound_equip and cs_equip_quick_wear match single in kindOf by their names, but paid takes
 * them out again, so a second one waits even with other content. A new message ending in _equip or
 * containing wear needs the same entry if it costs something. cs_compound_hero_equip is not in
 * paid: items 1, 2 and items 3, 4 are two kinds. In cs_gem_onekey_request the tags start at 1,
 * which keeps index and srot on the numbers they have in cs_gem_forge_request, though index is a
 * list here.
 */
const records = define({
  cs_bag_add_grid_request: action({ bagNum: int(0) }),
  cs_bag_get_goods_by_store_request: { uuid: int(0) },
  cs_bag_hero_equip_spec_select_request: action({ itemHandle: int(0), id: int(1) }),
  cs_bag_hero_equip_spec_select_response: { suc: bool(0) },
  cs_bag_hero_equip_spec_uplevel_request: action({ itemHandle: int(0), id: int(1) }),
  cs_bag_hero_equip_spec_uplevel_response: { suc: bool(0) },
  cs_bag_petsmelt_request: { petids: ints(0) },
  cs_bag_smelt_request: action({ type: int(0), itemHandle: ints(1) }),
  cs_bag_use_item_request: action({ id: int(0), count: int(1), selectIdx: int(2) }, 'id'),

  cs_batch_compound_hero_equip_request: { itemhandles: ints(0), compCnt: int(1) },
  cs_batch_compound_hero_equip_response: { rewards: list('reward_data', 0) },

  cs_use_gift_request: { quantity: int(0), count: int(1) },

  cs_compound_request: action({ type: int(0), num: int(1) }),
  cs_compound_response: { ret: bool(0), items: list('reward_data', 1) },
  cs_compound_equip_request: action({ list: list('compound_equip', 0) }),
  cs_compound_equip_response: { suc: bool(0) },
  cs_compound_hero_equip_request: { items: ints(0) },
  cs_compound_hero_equip_response: { item: one('reward_data', 0) },
  cs_compound_hero_item_request: action({ list: list('compound_hero', 0) }),
  cs_compound_hero_item_response: { suc: bool(0) },
  compound_equip: { itemhandles: ints(0), count: int(1), type: int(2) },
  compound_hero: { id: int(0), cost: list('reward_data', 1) },

  cs_gem_forge_request: action({ type: int(0), index: int(1), srot: int(2) }),
  cs_gem_onekey_request: action({ index: ints(1), srot: int(2) }),

  cs_equip_forge_request: action({ forgeType: int(0), slot: int(1), type: int(2) }),
  cs_equip_forgeSuitLevel_request: action({ forgeType: int(0) }),
  cs_equip_quick_wear_request: action({ id: int(0), pos: int(1), isRed: bool(2) }),
  cs_equip_red_binghun_request: action({ slot: int(0) }),
  cs_equip_red_binghun_response: { ret: bool(0) },
  cs_equip_red_generate_request: action({ slot: int(0) }),
  cs_equip_red_inject_request: action({ slot: int(0), mode: int(1) }),
  cs_equip_red_inject_response: { ret: bool(0) },
  cs_equip_red_suit_refine_request: action({ slot: int(0), refinetype: int(1) }),
  cs_equip_red_suit_refine_response: { ret: bool(0), attrs: list('attribute_data', 1) },
  cs_equip_red_suit_replace_request: action({ slot: int(0) }),
  cs_equip_red_suit_replace_response: { ret: bool(0) },
  cs_equip_red_suit_upgrade_request: action({ slot: int(0) }),
  cs_equip_red_upgrade_request: action({ slot: int(0) }),
  cs_equip_upgrade_request: { pos: int(0), isgodequip: bool(1) },
  cs_equip_wear_request: action({ itemHandle: int(0), pos: int(1), isRed: bool(2) }, 'pos', 'isRed'),
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
