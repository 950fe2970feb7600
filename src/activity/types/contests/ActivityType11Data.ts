import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { number, type Read, record, rewards, text } from '../../data/readers';

/** A stage. The first one also says who is shown on the page, and the rules. */
export const trialRow = record({
  rule: text,
  heroId: number,
  /** A row of `AssistHeroConfig`. */
  assistantId: number,
  icon: text,
  reward: rewards,
});
export type TrialRow = Read<typeof trialRow>;

/** Stages that are fought in their order, with a few tries. */
export class ActivityType11Data extends ActivityBaseData<TrialRow> {
  protected override readonly readRow = trialRow;
  /** The highest stage that was won. */
  maxLevel = 0;
  remainCount = 0;

  override update({ count = 0, status = 0 }: ActivityInfo): void {
    this.maxLevel = count;
    this.remainCount = status;
  }

  getConfigByLevel(stage: number): TrialRow | undefined {
    return this.GetConfig()[stage - 1];
  }

  /** The one that waits to be won, or the last one. */
  get nextLevel(): number {
    return this.getConfigByLevel(this.maxLevel + 1) ? this.maxLevel + 1 : this.maxLevel;
  }

  /** Each try brings a reward, so any that is left counts. */
  override hasReward(): boolean {
    return this.isOpenActivity() && this.remainCount > 0;
  }
}
