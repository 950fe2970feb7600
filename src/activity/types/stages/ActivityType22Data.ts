import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, maybe, number, type Read, record, rewards, text } from '../../data/readers';

/** `Id` is the activity's, `gid` the number of the stage, from 1. */
export const stageRow = record({
  Id: activityId,
  gid: number,
  /** The items that stand for the stage, and in the first row for all of it. */
  showitem: record({ id: number }),
  showitem2: record({ id: number }),
  showreward: rewards,
  zhanlidec: text,
  /** An avatar. */
  bossid: maybe(number),
});
export type StageRow = Read<typeof stageRow>;

const claimable = 3;

/** Bosses who are fought one after the other, each with a reward to be taken. */
export class ActivityType22Data extends ActivityBaseData<StageRow> {
  protected override readonly readRow = stageRow;
  override record: readonly number[] = [];
  /** How many stages are behind the player. */
  gid = 0;

  override update({ data = [], count = 0 }: ActivityInfo): void {
    this.record = data;
    this.gid = count;
  }

  /** Where the first stage stands whose reward was not taken. */
  getSSR(): number {
    return Math.max(
      0,
      this.GetConfig().findIndex(({ gid }) => !this.GetRecordByIndex(gid)),
    );
  }

  /** Whether the stage was won, its reward taken or not. */
  isPassed(stage: number): boolean {
    return this.GetRecordByIndex(stage) || this.canClaim(stage);
  }

  canClaim(stage: number): boolean {
    return this.record[stage - 1] === claimable;
  }

  override isOpenActivity(): boolean {
    return this.gid < this.GetConfig().length && super.isOpenActivity();
  }
}
