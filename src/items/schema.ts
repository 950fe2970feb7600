import { type Defined, define, int, list, one } from '../net/schema';

const records = define({
  sc_bag_init_data_request: { code: int(0), type: int(1), datas: list('item_data', 2) },
  sc_bag_deal_delete_item_request: { type: int(0), handle: int(1) },
  sc_bag_deal_add_item_request: { type: int(0), data: one('item_data', 1), showTip: int(2) },
  sc_bag_update_item_data_request: { type: int(0), handle: int(1), num: int(2), showTip: int(3) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
