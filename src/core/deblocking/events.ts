/*
 * Declares that GAME_DEBLOCKING carries one record, keyed by the opened functions' ids.
 */
import type { MessageDef } from '../events/MessageDef';

declare module '../events/EventArgs' {
  interface EventArgs {
    [MessageDef.GAME_DEBLOCKING]: [opened: Readonly<Record<number, true>>];
  }
}
