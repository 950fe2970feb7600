import { type Defined, define, int, ints, list } from '../net/schema';

const records = define({
  sc_gongnengyugao_reward_request: { rewards: ints(0) },
  sc_openfunc_poster_info_request: { posters: list('openfunc_poster', 0) },
  /** How often a poster was tapped. */
  openfunc_poster: { id: int(0), showcnt: int(1) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
