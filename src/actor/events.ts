/*
 * Merges the argument tuples of these messages into the shared `EventArgs` map. It has effect at
 * compile time only, where a message's key leads to the number and types of its arguments.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { Sproto } from '../net/schema';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.POWER_BOOST]: [power: number, before: number];
    [MessageDef.RENAMERESULT]: [reply: Sproto['sc_rename_result_request']];
    [MessageDef.RESEXRESULT]: [reply: Sproto['sc_resex_result_request']];
    [MessageDef.FORGE_EFF]: [slot: number];
    [MessageDef.GEM_EFF]: [slot: number];
    [MessageDef.PETSKILL_UP_DATE]: [index: number];
    [MessageDef.PETSKILL_ALLUP]: [raised: readonly true[]];
    [MessageDef.ROLE_RIDE_UPDATE_EXP]: [isLevel: boolean];
  }
}
