import { LocationProperty } from '../../../core/host/LocationProperty';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, maybe, number, type Read, record, rewards, text } from '../../data/readers';

/** `index` is the activity's id, `id` the number of the target, from 1. */
export const targetRow = record({
  id: number,
  index: activityId,
  condition: maybe(record({ type: number, value: number })),
  reward: rewards,
  dec: text,
  /** Go-to id of the window in which the player can make progress. */
  faceid: number,
  /** On which of two pages it stands, and what heads it there. */
  tab: number,
  showitem: rewards,
  /** Pictures of the window that shows one target at a time. */
  slogan: text,
  picture: text,
  /** What the window with a prize for all shows of the reward, and that prize. */
  rewardshow: rewards,
  grandprize: rewards,
});
export type TargetRow = Read<typeof targetRow>;

/** Claimed targets come after all others. */
const orderOf = (id: number, isClaimed: boolean) => (isClaimed ? 100 * id : id);

/** Targets, each with a reward. */
export class ActivityType74Data extends ActivityBaseData<TargetRow> {
  protected override readonly readRow = targetRow;
  protected records: NonNullable<ActivityInfo['taskcond']> = [];
  protected rewardGot: readonly boolean[] = [];

  override update({ taskcond = [], checklist = [] }: ActivityInfo): void {
    this.records = taskcond;
    this.rewardGot = checklist;
  }

  isGetReward(target: number): boolean {
    return this.rewardGot[target - 1] ?? false;
  }

  GetCurValue(target: number): number {
    return this.records[target - 1]?.value ?? 0;
  }

  /** The highest progress of any target. */
  GetMostValue(): number {
    return Math.max(0, ...this.records.map(({ value = 0 }) => value));
  }

  /** Whether the target is reached. */
  override GetRecordByIndex(target: number): boolean {
    return this.GetCurValue(target) >= (this.GetConfig()[target - 1]?.condition?.value ?? 0);
  }

  override allGet(): boolean {
    return this.GetConfig().every((_row, at) => this.rewardGot[at]);
  }

  override hasReward(): boolean {
    return this.GetConfig().some((_row, at) => !this.rewardGot[at] && this.GetRecordByIndex(at + 1));
  }

  /** Leaves out targets that need payments where payments are switched off. */
  GetShowList(): TargetRow[] {
    const order = ({ id }: TargetRow) => orderOf(id, this.isGetReward(id));
    const isOffered = ({ faceid }: TargetRow) => faceid !== ViewIndexDef.TYPE_1050 || !LocationProperty.UnRecharge();
    return this.GetConfig()
      .filter(isOffered)
      .sort((one, other) => order(one) - order(other));
  }
}
