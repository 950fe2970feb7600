/*
 * Lists the packs of an activity in the order of `SortConfig` and words the time that is left.
 * Each row travels together with the activity's data, because the item reads counts and claim
 * state from there.
 */
import { StringUtils } from '../../../../core/text/StringUtils';
import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType79Data } from '../ActivityType79Data';
import { WeekGiftItem } from './WeekGiftItem';

const WeekGiftSkin = activitySkin('WeekGiftSkin', activityRows(WeekGiftItem));
const timeColor = 0x66d266;

/** Packs for money, with one for nothing among them. */
export class WeekGiftPanel extends skinned(ActivityPanel<ActivityType79Data>, WeekGiftSkin) {
  protected override get remainingTime(): string {
    const left = this.activity.endTime - GameServer.serverTime;
    // The difference is scaled by 1000 for the formatter, so 90 is passed on as 90000. At zero or
    // below, the base class's text stands in.
    return left > 0 ? StringUtils.addColor(DateUtils.format_12(1000 * left, 4), timeColor) : super.remainingTime;
  }

  override UpdateContent(): void {
    const { activity: data } = this;
    if (data.isOpenActivity()) this.showRows(data.SortConfig().map((row) => ({ data, row })));
  }
}
