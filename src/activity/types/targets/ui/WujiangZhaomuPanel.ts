/*
 * Lists the recruiting targets beneath a single count of recruitments. The rows are set on
 * opening, while updates handled here renew only the count.
 */
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType74Data } from '../ActivityType74Data';
import { WujiangZhaomuItem } from './WujiangZhaomuItem';

const WujiangZhaomuSkin = activitySkin(
  'WujiangZhaomuSkin',
  label('lbCount', { look: 'outlined', size: 22, x: 24, y: 258, wordWrap: false }),
  activityRows(WujiangZhaomuItem),
);

/** Rewards for recruiting generals. */
export class WujiangZhaomuPanel extends skinned(ActivityPanel<ActivityType74Data>, WujiangZhaomuSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.showRows(this.activity.GetShowList());
  }

  /**
   * The targets all measure the same thing, so the highest value among them serves as the total:
   * records of 10, 10 and 0 give 10.
   */
  override UpdateContent(): void {
    this.lbCount.text = `已高级招募次数：${this.activity.GetMostValue()}次`;
  }
}
