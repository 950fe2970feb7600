import { type Defined, define, int, list, one } from '../../net/schema';

const records = define({
  /** The gems that generals wear: of all at the start, then of one whose gems have changed. */
  sc_herocard_gemdata_init_request: { list: list('hero_gems', 0) },
  sc_herogem_update_request: { hero: one('hero_gems', 0) },
  hero_gems: { dbid: int(0), gems: list('hero_gem', 1) },
  /** A slot, from 1 on; the item 0 leaves it empty. */
  hero_gem: { pos: int(0), id: int(1), data: one('equip_attr', 2) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
