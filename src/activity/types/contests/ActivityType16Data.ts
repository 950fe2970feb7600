import type { ActivityInfo } from '../../data/ActivityBaseData';
import { RankedActivityData } from '../../data/RankedActivityData';
import { number, type Read, record, rewards } from '../../data/readers';

/** What some places are worth, the best ones first. The first row also says who is shown on the page. */
export const contestRow = record({
  heroId: number,
  /** A row of `AssistHeroConfig`. */
  assistantId: number,
  rankBegin: number,
  rankEnd: number,
  rankReward: rewards,
});
export type ContestRow = Read<typeof contestRow>;

/** Battles against other players, for a score. */
export class ActivityType16Data extends RankedActivityData<ContestRow> {
  protected override readonly readRow = contestRow;
  remainCount = 0;

  override update({ status = 0 }: ActivityInfo): void {
    this.remainCount = status;
  }

  getConfigByIndex(index: number): ContestRow | undefined {
    return this.GetConfig()[index - 1];
  }

  /** Each try brings a reward, so any that is left counts. */
  override hasReward(): boolean {
    return this.isOpenActivity() && this.remainCount > 0;
  }
}
