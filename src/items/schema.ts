import { type Defined, define, int, ints, list, one } from '../net/schema';

const records = define({
  sc_bag_init_data_request: { code: int(0), type: int(1), datas: list('item_data', 2) },
  sc_bag_deal_delete_item_request: { type: int(0), handle: int(1) },
  sc_bag_deal_add_item_request: { type: int(0), data: one('item_data', 1), showTip: int(2) },
  sc_bag_update_item_data_request: { type: int(0), handle: int(1), num: int(2), showTip: int(3) },
  /** Rows of cells that were bought. */
  sc_bag_deal_valumn_add_request: { bagNum: int(0) },
  /** What came of using an item: why it could not be used, or what it gave. */
  sc_bag_user_item_back_request: { tipIndex: int(0), rewards: list('reward_data', 1) },
  sc_bag_equip_attr_update_request: { type: int(0), data: one('item_data', 1) },
  /** New levels by slot. */
  sc_equip_forge_request: { forgeType: int(0), forgeLevel: ints(1) },
  sc_gem_forge_request: { type: int(0), result: int(1), sort: int(2) },
  sc_gem_onekey_request: { result: ints(0), sort: int(1) },
  sc_equip_red_update_data_request: { equipPos: int(0), equipDatas: one('equip_data_red', 1) },
  sc_equip_forgeSuitLevel_update_request: { suitforgelv: ints(0) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
