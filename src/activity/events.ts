/*
 * Merges the arguments of the activity events into the shared `EventArgs` interface, so that they
 * are typed by their `MessageDef` key.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { Sproto } from '../net/schema';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.ACTIVITY_OPEN_UPDATE]: [activity: number];
    /**
     * Listeners must cope with an update that names no activity.
     */
    [MessageDef.ACTIVITY_UPDATE]: [id?: number];
    [MessageDef.ACTIVITY_RECORDS_RESULT]: [result: Sproto['sc_activity_records_request']];
    [MessageDef.ACTIVITY_ADVANCED_ZHUANG_PAN_RULE]: [result: Sproto['sc_activity_luckwheel_ret_request']];
    [MessageDef.ACTIVITY_ADVANCED_CJHD_ZHUANG_PAN]: [result: Sproto['sc_activity_reward_ret_request']];
  }
}
