import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, number, type Read, record, rewards, text } from '../../data/readers';

/** A number of days on which so much was recharged. `Id` is the activity's, `index` the row's number from 1. */
export const rechargeDays = record({
  Id: activityId,
  index: number,
  /** In yuan; rows that ask for the same stand on one page. */
  dangwei: number,
  day: number,
  dese: text,
  reward: rewards,
});
export type RechargeDays = Read<typeof rechargeDays>;
type Count = NonNullable<ActivityInfo['countlist']>[number];

/** Rewards for recharging on several days. */
export class ActivityType15Data extends ActivityBaseData<RechargeDays> {
  protected override readonly readRow = rechargeDays;
  /** Today's recharges, in yuan. */
  recharge = 0;
  /** By row: the days that count, and how often its reward was taken. */
  readonly countList = new Map<number, Count>();

  override update({ count = 0, countlist = [] }: ActivityInfo): void {
    this.recharge = count;
    for (const entry of countlist) this.countList.set(entry.index ?? 0, entry);
  }

  hasGet(index: number): boolean {
    return (this.countList.get(index)?.rewardcnt ?? 0) > 0;
  }

  canGet(index: number): boolean {
    const own = this.countList.get(index);
    const { day = Infinity } = this.GetConfig()[index - 1] ?? {};
    return own !== undefined && !own.rewardcnt && (own.count ?? 0) >= day;
  }

  /** The rows by what they ask for, the smallest sum first. */
  getCfgs(): { dangwei: number; cfgs: RechargeDays[] }[] {
    const sums = new Set(this.GetConfig().map(({ dangwei }) => Math.trunc(dangwei)));
    return [...sums].sort((one, other) => one - other).map((dangwei) => ({ dangwei, cfgs: this._rowsOf(dangwei) }));
  }

  GetTabRp(dangwei: number): boolean {
    return this._rowsOf(dangwei).some(({ index }) => this.canGet(index));
  }

  private _rowsOf(dangwei: number): RechargeDays[] {
    return this.GetConfig().filter((row) => Math.trunc(row.dangwei) === dangwei);
  }

  override hasReward(): boolean {
    return this.GetConfig().some(({ index }) => this.canGet(index));
  }
}
