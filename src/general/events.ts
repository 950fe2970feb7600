/*
 * Declares, by merging into the shared EventArgs interface, which arguments four messages about
 * generals and magic weapons carry.
 */
import type { MessageDef } from '../core/events/MessageDef';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.PET_UPONESTAGE]: [stage: number];
    [MessageDef.PET_UPDATE_SKINREFINE]: [refine?: number, before?: number];
    [MessageDef.PET_UPDATESKIN]: [general: number];
    [MessageDef.MAGIC_WEAPON_CHANGE_GENERAL]: [kind: number];
  }
}
