/*
 * Describes the messages for quests and guides, each field with its type and tag, and merges the
 * types derived from these records into Sproto, so both change together.
 */
import { action, type Defined, define, int, ints, list, one } from '../net/schema';

const records = define({
  sc_task_info_request: { type: int(0), tasks: list('task_data', 1), hadEnterMaicity: int(2) },
  sc_task_update_request: { type: int(0), data: one('task_data', 1) },
  cs_task_reward_request: action({ id: int(0) }, 'id'),
  task_data: { id: int(0), progress: one('task_progress', 1), status: int(2) },
  task_progress: { value: int(0) },
  sc_common_guide_info_request: { guidelist: ints(0) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
