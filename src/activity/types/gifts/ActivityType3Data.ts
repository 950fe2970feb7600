/*
 * Keeps what the server reports about a gift that is paid for once: the purchase status, which
 * parts were taken and how far the tasks have come. `update` replaces all three, with 0 or an
 * empty list for what a message leaves out. The queries compare them with the config rows, whose
 * `index` counts from 1 while the lists start at 0.
 */
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, maybe, number, type Read, record, rewards, text } from '../../data/readers';

/** `id` is the activity's. The first row names what is paid. */
export const taskGiftRow = record({
  id: activityId,
  index: number,
  condition: maybe(record({ value: number })),
  text,
  reward: rewards,
  recharge: number,
});
export type TaskGiftRow = Read<typeof taskGiftRow>;

/** A gift that is bought once, and whose parts come with tasks. */
export class ActivityType3Data extends ActivityBaseData<TaskGiftRow> {
  protected override readonly readRow = taskGiftRow;
  buyStatus = 0;
  gainList: readonly boolean[] = [];
  protected taskcond: NonNullable<ActivityInfo['taskcond']> = [];

  override update({ status = 0, checklist = [], taskcond = [] }: ActivityInfo): void {
    this.buyStatus = status;
    this.gainList = checklist;
    this.taskcond = taskcond;
  }

  GetTaskValue(index: number): number {
    return this.taskcond[index - 1]?.value ?? 0;
  }

  /**
   * True for a config without rows, since `every` holds on an empty list.
   */
  override allGet(): boolean {
    return this.GetConfig().every(({ index }) => this.gainList[index - 1]);
  }

  /**
   * Nothing is due before the purchase. A part without a condition has a goal of 0, so it is due
   * as soon as the gift is bought.
   */
  override hasReward(): boolean {
    const isDue = ({ index, condition }: TaskGiftRow) =>
      !this.gainList[index - 1] && this.GetTaskValue(index) >= (condition?.value ?? 0);
    return this.buyStatus !== 0 && this.GetConfig().some(isDue);
  }
}
