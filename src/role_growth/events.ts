/*
 * Adds the arguments of three messages to the shared EventArgs interface, so the compiler can
 * check them.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { DANTYPE } from './constants/DANTYPE';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.NEWDUNSHU_XILIANCLK]: [index: number];
    [MessageDef.UPDATE_DANNUM]: [count: number, type: DANTYPE];
    [MessageDef.DUNSHU_ITEM_CLICKED]: [sword: number];
  }
}
