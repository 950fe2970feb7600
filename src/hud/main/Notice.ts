import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { ChatSystemData } from '../../social/chat/ChatSystemData';
import { ChatType } from '../../social/constants/ChatType';
import type { NoticeView } from './ui/NoticeView';

/** The records that tell of the world, among all kinds of them. */
const worldRecords = 1;
/** Those of the world that everybody is to see, whatever he does. */
const important: readonly number[] = [1, 3];

const lineOf = ({ str = '', time }: Sproto['world_record']) => new ChatSystemData(ChatType.Public, str, time);

/** What happens in the world: all of it stands in the chat, and what matters scrolls over the screen. */
export class Notice extends BaseSystem {
  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_record_datas, ({ type, record = [] }) => {
      if (type === worldRecords) GG.Chat.DoInitSysChatMsg(record.map(lineOf));
    });
    this.regNetMsg(S2cProtocol.sc_record_add, ({ type, record }) => {
      if (type !== worldRecords || !record) return;
      GG.Chat.DoSysChatMsg(lineOf(record));
      if (record.str && important.includes(record.type ?? 0)) this.Notice(record.str);
    });
  }

  /** Lets rich text scroll over the screen. What players wrote in it must be escaped. */
  Notice(text: string): void {
    const { ViewManager } = GG;
    const view = ViewManager.isShow('NoticeView') ? ViewManager.getView('NoticeView') : ViewManager.open('NoticeView');
    (view as NoticeView | undefined)?.showNotice(text);
  }
}
