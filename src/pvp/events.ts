import type { MessageDef } from '../core/events/MessageDef';
import type { Sproto } from '../net/schema';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.ARENA_INFO_DATA]: [info: Sproto['cs_arena_info_response']];
    [MessageDef.AREAN_COUNTINFO]: [count: number];
    [MessageDef.ARENA_BUY_RESULT]: [reply: Sproto['cs_buy_pk_response'] | undefined];
    [MessageDef.ARENA_RECORD]: [records: Sproto['record_data_kai'][]];
    [MessageDef.COMMON_RANK_UPDATE]: [ranking?: readonly object[]];
    [MessageDef.QUJING_SHOW_REWARD]: [reward: Sproto['sc_escort_reward_show_request']];
    [MessageDef.NMQR_FIGHT_WAVE_UPDATE]: [waves: Sproto['sc_nanminvade_fight_info_request']];
    [MessageDef.VLWS_INFO]: [side?: number];
    [MessageDef.CROSSTEAM_CLICK]: [slot: number];
  }
}
