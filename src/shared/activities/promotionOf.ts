import type { ActivityBaseData } from '../../activity/data/ActivityBaseData';
import type { ActivityType8Data } from '../../activity/types/promotion/ActivityType8Data';
import { GG } from '../../core/registry/GG';

const promotion = 8;

/** The activity that makes this easier for a while. */
export function promotionOf(isOfThis: (activity: ActivityType8Data) => boolean): ActivityBaseData | undefined {
  return GG.NewActivityModel.GetActivityDataByType(promotion, (data) => isOfThis(data as ActivityType8Data));
}
