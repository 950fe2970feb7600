import type { ChatType } from '../constants/ChatType';

/** A line of the chat. */
export class ChatDataBase {
  type: ChatType | undefined;
  str = '';
  /** Server seconds. */
  time = 0;

  /** Shown without a sender. */
  IsTipType(): boolean {
    return true;
  }
}
