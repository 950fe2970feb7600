import { type Defined, define, int, ints, list, one } from '../../net/schema';

const records = define({
  /** An activated card. */
  herocard_data: { id: int(0), star: int(1) },
  /** The levels stand in the order of the types. */
  sc_herocard_init_request: { cardlist: list('herocard_data', 0), suitlv: ints(1) },
  sc_herocard_update_request: { card: one('herocard_data', 0) },
  sc_herocard_suit_update_request: { suitlv: ints(0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
