import { GG } from '../../../core/registry/GG';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, maybe, number, type Read, record, reward, rewards } from '../../data/readers';

/** What rows of every exchange hold; without a `count` they can be taken at any time. */
export const exchangeColumns = { Id: activityId, index: number, cost: reward, count: maybe(number), reward: rewards };
const exchangeRow = record(exchangeColumns);
export type ExchangeRow = Read<typeof exchangeRow>;

/** Added to the position of used-up rows, so that they come last. */
const behind = 100;

/** Base of activities whose rows trade something that the player has gathered, each so many times. */
export abstract class ExchangeData<Row extends ExchangeRow = ExchangeRow> extends ActivityBaseData<Row> {
  /** How often each row was taken. */
  buyData: readonly number[] = [];

  static of({ Id }: ExchangeRow): ExchangeData {
    return GG.NewActivityModel.GetActivityDataById(Id) as ExchangeData;
  }

  /** The amount of the currency that the player has. All rows are compared with it. */
  abstract get count(): number;

  override update({ data = [] }: ActivityInfo): void {
    this.buyData = data;
  }

  GetTaken(row: Row): number {
    return this.buyData[this.GetConfig().indexOf(row)] ?? 0;
  }

  isUsedUp(row: Row): boolean {
    return this.GetTaken(row) >= (row.count ?? Infinity);
  }

  /** Rows without a limit never show a red dot. */
  isWaiting(row: Row): boolean {
    return row.count !== undefined && !this.isUsedUp(row) && this.count >= row.cost.count;
  }

  override hasReward(): boolean {
    return this.GetConfig().some((row) => this.isWaiting(row));
  }

  GetShowList(): Row[] {
    const weight = (row: Row) => row.index + (this.isUsedUp(row) ? behind : 0);
    return [...this.GetConfig()].sort((one, other) => weight(one) - weight(other));
  }
}
