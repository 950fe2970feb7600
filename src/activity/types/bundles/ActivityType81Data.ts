import { activityId, number, type Read, record, rewards, text } from '../../data/readers';
import { CountedData } from './CountedData';

/** One pack of several. `Id` is the activity's, `type` the pack's number. */
export const choiceRow = record({
  Id: activityId,
  type: number,
  reward: rewards,
  /** In yuan. */
  recharge: number,
  rechargeid: number,
  /** Rich text. */
  slogan: text,
  name: text,
});
export type ChoiceRow = Read<typeof choiceRow>;

/** Packs for money, of which the player buys one. */
export class ActivityType81Data extends CountedData<ChoiceRow> {
  protected override readonly readRow = choiceRow;

  override keyOf({ type }: ChoiceRow): number {
    return type;
  }

  /** Whether the player has chosen. */
  IsGetOneReward(): boolean {
    return this.daydata.some(({ count = 0 }) => count > 0);
  }
}
