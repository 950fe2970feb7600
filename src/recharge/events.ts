/*
 * Merges the argument tuples of these messages into the shared `EventArgs` interface, so their
 * arguments are typed by message; it exists for the compiler alone.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { Sproto } from '../net/schema';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.RECHARGE_UPDATE]: [taken: readonly number[]];
    /**
     * Optional, so the message may also come without an index.
     */
    [MessageDef.FULI_GET_GIFT_SUCCEED]: [index?: number];
    [MessageDef.FULI_GET_REDEEMCODE]: [reply: Sproto['cs_welfare_redeemcode_response']];
    [MessageDef.FULI_GET_RECEIVEITEMSIGN]: [reply: Sproto['cs_welfare_reward_response']];
    [MessageDef.FULI_GET_RECEIVEBRIBERY]: [packet: { id: number; data?: Sproto['cs_welfare_bonus_open_response'] }];
  }
}
