import { type Defined, define, int } from '../net/schema';

const records = define({
  sc_shop_buy_request: { shopType: int(0), index: int(1), count: int(2) },
  sc_nobility_level_request: { level: int(0) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
