import { ActivityBaseData } from '../../data/ActivityBaseData';
import { number, record } from '../../data/readers';

const promotionRow = record({ index: number, type: number });

/** Makes something else easier for a while. */
export class ActivityType8Data extends ActivityBaseData<ReturnType<typeof promotionRow>> {
  protected override readonly readRow = promotionRow;

  /** Whether it is the recruiting of generals. */
  IsLotteryUp(): boolean {
    return this.GetConfig()[0]?.type === 1;
  }

  /** Whether books can be tried out in the tower. */
  IsDunshuAct(): boolean {
    return this.GetConfig()[0]?.type === 2;
  }
}
