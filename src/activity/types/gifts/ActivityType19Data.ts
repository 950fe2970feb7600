import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { number, type Read, record, rewards, text } from '../../data/readers';

export const dailyGiftRow = record({ index: number, gift: rewards, picture: text, rechargeid: number, icon: text });
export type DailyGiftRow = Read<typeof dailyGiftRow>;

/** Gifts that come one after the other, one a day. */
export class ActivityType19Data extends ActivityBaseData<DailyGiftRow> {
  protected override readonly readRow = dailyGiftRow;
  /** The day of the activity, from 1. */
  runday = 0;

  override update({ today = 0, data = [] }: ActivityInfo): void {
    this.runday = today;
    this.record = data;
  }

  /** The gift whose turn it is; the last one stays. */
  GetCurConfig(): DailyGiftRow | undefined {
    const rows = this.GetConfig();
    return rows.find((_row, at) => !this.GetRecordByIndex(at + 1)) ?? rows.at(-1);
  }

  HasCurItemGained(): boolean {
    return this.GetRecordByIndex(this.GetCurConfig()?.index ?? 0);
  }

  CanCurItemGain(): boolean {
    return this.canGetRecordByIndex(this.GetCurConfig()?.index ?? 0);
  }
}
