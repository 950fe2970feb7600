import { type Defined, define, ints } from '../net/schema';

const records = define({
  sc_gongnengyugao_reward_request: { rewards: ints(0) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
