import { type Defined, define, int, ints, list, one } from '../../net/schema';

/** The divine weapon of each kind of general; `id` is the kind. */
const records = define({
  sc_magicweapon_init_request: { list: list('magicweapon_data', 0) },
  magicweapon_data: {
    id: int(0),
    xilianLevel: one('magicweapon_progress', 1),
    upstar: one('magicweapon_progress', 2),
    zizhi: list('attribute_data', 3),
    difValue: list('attribute_data', 4),
    list: list('magicweapon_part', 5),
  },
  /** Comes after every change, with one of the elements. */
  sc_magicweapon_update_request: {
    id: int(0),
    xilianLevel: one('magicweapon_progress', 1),
    upstar: one('magicweapon_progress', 2),
    zizhi: list('attribute_data', 3),
    difValue: list('attribute_data', 4),
    info: one('magicweapon_part', 5),
  },
  magicweapon_progress: { level: int(0), exp: int(1) },
  /** An element, from 1: its strengthening and its forging. */
  magicweapon_part: { id: int(0), intensify: one('magicweapon_progress', 1), shenduan: one('magicweapon_forging', 2) },
  /** By grade: how many materials were used at this level. */
  magicweapon_forging: { exps: ints(0), level: int(1) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
