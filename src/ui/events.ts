import type { MessageDef } from '../core/events/MessageDef';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.PAGE_BUTTON_UPDATE]: [page: number];
  }
}
