/*
 * Describes the messages for rewards, posters and records, and merges their derived types into
 * Sproto. A name given to list or one refers to another entry here, as world_record does for both
 * record messages.
 */
import { type Defined, define, int, ints, list, one, text } from '../net/schema';

const records = define({
  sc_gongnengyugao_reward_request: { rewards: ints(0) },
  sc_openfunc_poster_info_request: { posters: list('openfunc_poster', 0) },
  /** How often a poster was tapped. */
  openfunc_poster: { id: int(0), showcnt: int(1) },
  sc_record_datas_request: { type: int(0), record: list('world_record', 1) },
  sc_record_add_request: { type: int(0), record: one('world_record', 1) },
  /** Rich text about something that happened. */
  world_record: { str: text(0), time: int(1), type: int(2) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
