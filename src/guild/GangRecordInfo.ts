import { escapeMarkup } from '../core/text/escapeMarkup';
import { DateFormats } from '../core/time/DateFormats';
import type { Sproto } from '../net/schema';

export type GangHistory = Sproto['guild_history'];

const green = '|C:0x019704&T:';
const red = '|C:0xdb0000&T:';

/** What happened to a member, by the kind of the entry. */
const words: Readonly<Record<number, string>> = {
  1: `${green}加入了| 联盟`,
  2: `${green}离开了| 联盟`,
  3: `${red}被踢出了| 联盟`,
  4: '被任命为副会长',
  5: '成为新的会长',
};

/** Who came and went, the newest first. */
export class GangRecordInfo {
  static readonly History = 1;
  static readonly Chat = 2;

  readonly historyRecords: GangHistory[] = [];

  addRecordToString({ type, historyRecord }: Sproto['guild_record']): void {
    if (type === GangRecordInfo.History && historyRecord) this.historyRecords.unshift(historyRecord);
  }

  /** One entry as rich text; the time in server seconds. */
  getTypeName(kind = 0, time = 0, name = ''): string {
    const date = new Date(time * 1000);
    const clock = [date.getHours(), date.getMinutes()].map(DateFormats.formatTimeNum).join(':');
    const day = `${date.getMonth() + 1}月${date.getDate()}日`;
    return `${day}${clock}   [|C:0x2f6ff6&T:${escapeMarkup(name)}|] ${words[kind] ?? ''}`;
  }
}
