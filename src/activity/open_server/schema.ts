/*
 * Describes the activity messages once, as data, and derives their TypeScript types from the same
 * description. Records refer to each other by name, so one may use another that is declared
 * further down, as the first does with activity_entry.
 */
import { action, type Defined, define, int, ints, list, one, text } from '../../net/schema';

/**
 * The number given to a field is its tag, by which Sproto finds it in the encoded data. Tags must
 * be unique within a record and agree with the server; renaming a field leaves the encoding alone,
 * renumbering it does not.
 */
const records = define({
  sc_activity_init_info_request: { datas: list('activity_entry', 0) },
  /** An activity with its tables; what comes first says how far the player is. */
  activity_entry: {
    activity: one('activity_one_info', 0),
    basecfg: one('activity_basecfg', 1),
    btncfg: text(2),
    config: text(3),
  },
  activity_basecfg: {
    Id: int(0),
    activityType: int(1),
    timeType: int(2),
    startTime: text(3),
    endTime: text(4),
    closetime: text(5),
  },
  activity_body: { activity: one('activity_one_info', 0) },
  sc_activity_update_info_request: { index: int(0), data: one('activity_body', 1) },
  sc_activity_reward_result_request: { id: int(0), data: one('activity_body', 1) },
  sc_activity_dabiao_info_request: { acId: int(0), rankInfo: list('dabiao_rank', 1), index: int(2), draw: int(3) },
  dabiao_rank: { name: text(0), value: int(1) },
  sc_activity_race_history_request: { records: list('dabiao_rank', 0) },
  sc_activity_luckwheel_ret_request: { id: int(0), index: int(1) },
  sc_activity_reward_ret_request: { id: int(0), index: int(1) },
  sc_activity_record_list_request: { records: list('activity_record', 0) },
  activity_record: { name: text(0), rewards: list('reward_data', 1) },
  cs_activity_send_reward_request: action({ id: int(0), index: int(1), type: int(2) }, 'id', 'index', 'type'),
  cs_activity_send_dabiao_info_request: { activityID: int(0) },
  cs_activity_send_level_info_request: { activityID: int(0) },
  cs_activity_open_request: action({ id: int(0) }),
  cs_activity_action_request: action({ activityId: int(0) }),
  cs_activity_get_rank_request: { activityId: int(0) },

  /** For each target of a race, above 0 once its reward was taken. */
  sc_kaifuRevelry_targetData_request: { type: int(0), status: ints(1) },
});

/**
 * Merges these records into the shared Sproto interface, so that code elsewhere can write
 * Sproto['dabiao_rank'] for a record's type. It exists for the type checker only.
 */
declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
