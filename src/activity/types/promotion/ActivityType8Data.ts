import { ActivityBaseData } from '../../data/ActivityBaseData';
import { list, number, type Read, record, text } from '../../data/readers';

/** Only the first row counts. */
export const promotionRow = record({
  type: number,
  btnname: text,
  /** Go-to id of what is easier. */
  jumpid: number,
  /** Effects on its page. */
  effIds: list(text),
});
export type PromotionRow = Read<typeof promotionRow>;

export enum PromotionKind {
  /** The recruiting of generals. */
  Recruiting = 1,
  /** Books can be tried out in the tower. */
  BookTower = 2,
}

/** Makes something else easier for a while. */
export class ActivityType8Data extends ActivityBaseData<PromotionRow> {
  protected override readonly readRow = promotionRow;

  /** 0 for nothing. */
  GetUseType(): number {
    return this.GetConfig()[0]?.type ?? 0;
  }

  IsLotteryUp(): boolean {
    return this.GetUseType() === PromotionKind.Recruiting;
  }

  IsDunshuAct(): boolean {
    return this.GetUseType() === PromotionKind.BookTower;
  }
}
