/*
 * Adds to the shared EventArgs interface which arguments go with each of these messages, by
 * declaration merging. It has types only and does nothing at run time.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { RewardEntry } from '../core/helpers/Util';
import type { Sproto } from '../net/schema';
import type { RankType } from './event/RankUtil';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.HANG_DROP_TIMES]: [times: number];
    [MessageDef.Now_Kill_Monter]: [wave: number];
    /**
     * The sector must be passed even when it is undefined; the rewards may be left out.
     */
    [MessageDef.GGZJ_LOTTERY_UPDATE]: [sector: number | undefined, rewards?: readonly RewardEntry[]];
    [MessageDef.FB_STAGE_REWARD_UPDATE]: [goal: number];
    [MessageDef.WIPE_INFO_MESSAGE]: [info: Sproto['cs_raid_sweep_info_response']];
    [MessageDef.COMMON_RANK]: [type: RankType];
    [MessageDef.SISHUIGUAN_EVENT]: [result: Sproto['sc_sishui_event_result_request']];
  }
}
