import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, list, number, type Read, record, rewards } from '../../data/readers';

/** A sum to recharge in a day, in yuan. `id` is the activity's, `index` the tier's number. */
export const rechargeTier = record({ id: activityId, index: number, recharge: number, reward: rewards });
export type RechargeTier = Read<typeof rechargeTier>;
type Tier = NonNullable<ActivityInfo['countlist']>[number];

/** Rewards for what was recharged today; each day has tiers of its own. */
export class ActivityType2Data extends ActivityBaseData<readonly RechargeTier[]> {
  protected override readonly readRow = list(rechargeTier);
  /** The activity's day, from 1. */
  runday = 0;
  /** Today's recharges, in yuan. */
  recharge = 0;
  /** By tier: 1 once it is reached, and 1 once its reward was taken. */
  records: readonly Tier[] = [];

  override update({ today = 0, count = 0, countlist = [] }: ActivityInfo): void {
    this.runday = today;
    this.recharge = count;
    this.records = countlist;
  }

  GetCfgs(): readonly RechargeTier[] {
    return this.GetConfig()[this.runday - 1] ?? [];
  }

  GetRecord(index: number): Tier | undefined {
    return this.records.find((tier) => tier.index === index);
  }

  canGet(index: number): boolean {
    const { count = 0, rewardcnt = 0 } = this.GetRecord(index) ?? {};
    return rewardcnt < count;
  }

  hasGet(index: number): boolean {
    const { count = 0, rewardcnt = 0 } = this.GetRecord(index) ?? {};
    return count === 1 && rewardcnt === 1;
  }

  /** The number of the tier to reach or to take next; once all are taken, of the last one. */
  get nextTier(): number {
    const isLeft = ({ count = 0, rewardcnt = 0 }: Tier) => count <= 0 || rewardcnt < count;
    return (this.records.find(isLeft) ?? this.records.at(-1))?.index ?? 1;
  }

  override hasReward(): boolean {
    return this.records.some(({ count = 0, rewardcnt = 0 }) => rewardcnt < count);
  }
}
