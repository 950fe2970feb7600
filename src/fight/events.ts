/*
 * Types the arguments of three messages by merging them into the shared `EventArgs` interface.
 */
import type { MessageDef } from '../core/events/MessageDef';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.FIGHT_SPECIAL_BUFF_ADD]: [id: number];
    [MessageDef.FIGHT_UI_SHOW_HIDE]: [isShown: boolean];
    [MessageDef.GUANQIA_CHANGE]: [result?: number];
  }
}
