/*
 * Adds the shop's messages to the shared EventArgs interface by declaration merging, so the
 * compiler knows what arguments go with each of them. It holds types alone and does nothing at run
 * time.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { RewardEntry } from '../core/helpers/Util';
import type { Sproto } from '../net/schema';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.EXCHANGE_INFO]: [reply: { exchangeCount?: number; byb?: number }];
    [MessageDef.ADVANCEGIFT_GIFT]: [id: number, reward: number, type: number];
    [MessageDef.LUCK_RET_ANIM]: [result: Sproto['sc_luck_ret_request']];
    [MessageDef.CRAZY_TENLUCKDRAW_REWARDS_UPDATE]: [cards: readonly RewardEntry[]];
    [MessageDef.LUCK_TURNTABLE_UPDATE]: [slot: number];
  }
}
