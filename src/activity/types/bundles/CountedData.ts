import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';

type Count = NonNullable<ActivityInfo['countlist']>[number];

const apart = 1_000_000_000;

/** Activities that count, for each of their rows, how often it was bought or reached, and how often it was taken. */
export abstract class CountedData<Row> extends ActivityBaseData<Row> {
  daydata: readonly Count[] = [];

  /** The number by which the server knows a row. */
  abstract keyOf(row: Row): number;

  override update({ countlist = [] }: ActivityInfo): void {
    this.daydata = countlist;
  }

  GetDayData(key: number): Count | undefined {
    return this.daydata.find(({ index }) => index === key);
  }

  GetCount(key: number): number {
    return this.GetDayData(key)?.count ?? 0;
  }

  GetTaken(key: number): number {
    return this.GetDayData(key)?.rewardcnt ?? 0;
  }

  /** Whether nothing more is to be had. */
  IsGet(key: number): boolean {
    return this.GetCount(key) > 0 && this.GetCount(key) === this.GetTaken(key);
  }

  /** Whether a reward waits. */
  IsCan(key: number): boolean {
    return this.GetCount(key) > this.GetTaken(key);
  }

  override hasReward(): boolean {
    return this.daydata.some(({ count = 0, rewardcnt = 0 }) => count > rewardcnt);
  }

  /** What waits comes first, what is used up last. */
  GetShowList(): Row[] {
    return [...this.GetConfig()].sort((one, other) => this._orderOf(one) - this._orderOf(other));
  }

  private _orderOf(row: Row): number {
    const key = this.keyOf(row);
    if (this.IsGet(key)) return key + apart;
    return this.IsCan(key) ? key - apart : key;
  }
}
