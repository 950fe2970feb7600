import { type Defined, define, int, list } from '../../../net/schema';

const records = define({
  /** The gear that the player is in, and what he drew there. A set that he took is there without its cards. */
  sc_crazyTenCompanies_init_request: { gear: int(0), rewards: list('crazy_draw_set', 1) },
  crazy_draw_set: { id: int(0), reward: list('reward_data', 1) },
});

declare module '../../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
