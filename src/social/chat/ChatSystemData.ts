import type { ChatType } from '../constants/ChatType';
import { ChatDataBase } from './ChatDataBase';

/** A line that nobody has written: the world tells what happened. */
export class ChatSystemData extends ChatDataBase {
  constructor(
    override readonly type: ChatType,
    /** Rich text. */
    override readonly str: string,
    override readonly time = 0,
  ) {
    super();
  }
}
