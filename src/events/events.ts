/*
 * Adds the argument lists of four ZHANLING messages to EventArgs by declaration merging; it
 * declares types only and does nothing at run time.
 */
import type { MessageDef } from '../core/events/MessageDef';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.ZHANLING_LV_GETREWARD]: [
      type: number,
      level: number,
      levels: readonly number[],
      ofBuyers: readonly number[],
    ];
    [MessageDef.ZHANLING_DRAW_UPDATE]: [rows: readonly number[]];
    [MessageDef.ZHANLING_LVUP]: [old: number, now: number];
    [MessageDef.ZHANLING_TASK_UPDATE]: [taken: readonly number[]];
  }
}
