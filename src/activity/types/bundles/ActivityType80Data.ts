import type { ActivityInfo } from '../../data/ActivityBaseData';
import { maybe, number, type Read, record, rewards } from '../../data/readers';
import { CountedData } from './CountedData';

export const milestoneRow = record({
  index: number,
  /** What is counted: recruits, or ingots that were spent. */
  type: maybe(number),
  count: number,
  reward: rewards,
});
export type MilestoneRow = Read<typeof milestoneRow>;

const recruits = 1;
export const countsRecruits = ({ type }: MilestoneRow): boolean => type === recruits;

/** Rewards for all that the player does of one kind while the activity lasts. */
export class ActivityType80Data extends CountedData<MilestoneRow> {
  protected override readonly readRow = milestoneRow;
  haveCount = 0;

  override keyOf({ index }: MilestoneRow): number {
    return index;
  }

  override update(info: ActivityInfo): void {
    super.update(info);
    this.haveCount = info.count ?? 0;
  }
}
