import type { ChatType } from './constants/ChatType';

/** A line that nobody has written: the world tells what happened. */
export class ChatSystemData {
  constructor(
    readonly type: ChatType,
    /** Rich text. */
    readonly str: string,
    /** Server seconds. */
    readonly time = 0,
  ) {}

  /** Shown without a sender. */
  IsTipType(): boolean {
    return true;
  }
}
