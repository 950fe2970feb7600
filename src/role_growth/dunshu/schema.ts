import { type Defined, define, int, list, one } from '../../net/schema';

const records = define({
  dunshu_info: {
    id: int(0),
    level: int(1),
    refine: int(2),
    refinenum: int(3),
    honeattr: list('attribute_data', 4),
    inject: int(5),
    injectnum: int(6),
  },
  sc_dunshu_init_request: { list: list('dunshu_info', 0), equiplist: list('dunshu_equip_data', 1) },
  sc_dunshu_update_request: { data: one('dunshu_info', 0) },
  /** In the order of their slots. */
  sc_dunshu_equip_update_request: { data: list('dunshu_equip_data', 0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
