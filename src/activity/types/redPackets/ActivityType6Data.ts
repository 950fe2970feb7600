import { priceText } from '../../../shared/trade/priceText';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, maybe, number, type Read, record, rewards } from '../../data/readers';

/** `id` is the activity's, `oncepay` what is paid, `subtype` what the pack holds. */
export const packetRow = record({
  id: activityId,
  index: number,
  buyLimst: maybe(number),
  oncepay: number,
  subtype: rewards,
});

/** Two packs that cost money. */
export class ActivityType6Data extends ActivityBaseData<Read<typeof packetRow>> {
  protected override readonly readRow = packetRow;
  buyNum = 0;
  /** By pack: how many were bought, and how often their rewards were taken. */
  recordList: NonNullable<ActivityInfo['countlist']> = [];

  override update({ count = 0, countlist = [] }: ActivityInfo): void {
    this.buyNum = count;
    this.recordList = countlist;
  }

  /** Packs count from 1. */
  GetMaxBuyNum(pack: number): number {
    return this.GetConfig()[pack - 1]?.buyLimst ?? 1;
  }

  GetBtnLabelTexts(): string[] {
    return this.GetConfig().map(({ oncepay }) => priceText(oncepay));
  }
}
