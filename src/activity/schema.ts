import { bool, type Defined, define, int, one } from '../net/schema';

const records = define({
  /** Who fights whom in an activity, whose id is the type. */
  sc_raid_match_result_request: {
    type: int(0),
    success: bool(1),
    owner: one('kfarena_match_info', 2),
    enemy: one('kfarena_match_info', 3),
  },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
