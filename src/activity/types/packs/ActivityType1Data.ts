import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, maybe, number, type Read, record, reward, rewards, text } from '../../data/readers';

/** A pack; `id` is the activity's, `index` the pack's number from 1. */
export const packRow = record({
  id: activityId,
  index: number,
  /** Picture of its tab, followed by 1, or by 2 while it is chosen. */
  title: text,
  imgNameText: text,
  imgNum: text,
  /** What lies behind it. */
  pid: text,
  reward: rewards,
  cost: maybe(reward),
  /** The function that must be open to buy it. */
  buycondition: number,
  /** What it waits for, with the player's progress, and before it can be bought with the server's day. */
  condes: text,
  condes2: text,
  /** The progress from which on it pays back. */
  recondition: maybe(record({ value: number })),
});
export type PackRow = Read<typeof packRow>;

const isSold = 1;

/** Packs that are bought first, and pay back when the player has come far enough. */
export class ActivityType1Data extends ActivityBaseData<PackRow> {
  protected override readonly readRow = packRow;
  protected records: NonNullable<ActivityInfo['taskcond']> = [];
  protected rewardGot: readonly boolean[] = [];
  protected info: readonly number[] = [];

  override update({ taskcond = [], checklist = [], info = [] }: ActivityInfo): void {
    this.records = taskcond;
    this.rewardGot = checklist;
    this.info = info;
  }

  GetCurValue(pack: number): number {
    return this.records[pack - 1]?.value ?? 0;
  }

  /** Whether the player has come far enough to be paid back. */
  override GetRecordByIndex(pack: number): boolean {
    return this.GetCurValue(pack) >= (this.GetConfig()[pack - 1]?.recondition?.value ?? 0);
  }

  /** Whether it has yet to pay back. */
  HasReward(pack: number): boolean {
    return !this.rewardGot[pack - 1];
  }

  IsBuy(pack: number): boolean {
    return this.info[pack - 1] === isSold;
  }

  /** Whether a pack is left that has not paid back. */
  IsShowIcon(): boolean {
    return this.isOpenActivity() && this.GetConfig().some((_pack, at) => this.HasReward(at + 1));
  }
}
