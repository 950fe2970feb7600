import type { Table } from '../../config/tables';

/** What a line of the chat that shows something looks like, and where its link leads. */
export interface ChatTips {
  /** Stands on the link; without it the link is named after what it shows. */
  des?: string;
  /** Set if the line also scrolls over everybody's screen. */
  notice?: number;
  /** 1 if it is about something that costs money. */
  recharge?: number;
  /** Function that must be unlocked. */
  openid?: number;
  /** Go-to id. */
  target?: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    ChatTipsConfig: Table<ChatTips>;
    /** Sentences to choose from, one a line. */
    ChatConstConfig: { Shortcut: string };
  }
}
