/*
 * Shows the rewards for days with recharges, one group of rows at a time, with a tab per group. A
 * click on a tab stores its place in `_chosen`, and `UpdateContent` then draws tabs, rows and
 * today's sum anew from the activity's data.
 */
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { DrawPage } from '../../../ui/DrawPage';
import type { ActivityType15Data, RechargeDays } from '../ActivityType15Data';
import { ActivityType15Item } from './ActivityType15Item';
import { ActivityType15PanelTitle, type RechargeTab } from './ActivityType15PanelTitle';

const amountColor = 0x9ee685;

const ActivityType15Skin = activitySkin(
  'ActivityType15Skin',
  label('lbToday', { look: 'outlined', size: 22, x: 24, y: 258, wordWrap: false }),
  tabBar('tabs', { itemRenderer: ActivityType15PanelTitle, gap: 8, x: 16, y: 312 }),
  activityRows(ActivityType15Item, 382),
);

/** Rewards for recharging on several days, with a tab for each sum. */
export class ActivityType15Panel extends skinned(DrawPage<ActivityType15Data>, ActivityType15Skin) {
  /**
   * A place among the groups, not a sum. It is not reset in `OnOpen`, so the same panel opens
   * again on the tab that was chosen last.
   */
  private _chosen = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.AddItemClick(this.tabs, ({ itemIndex }: ListItemEvent) => {
      this._chosen = itemIndex;
      this.follow(this.UpdateContent);
    });
  }

  override UpdateContent(): void {
    const { activity } = this;
    // Once the activity is over, the page keeps what it showed last.
    if (!activity.isOpenActivity()) return;
    const groups = activity.getCfgs();
    this.tabs.dataProvider = groups.map(
      ({ dangwei }): RechargeTab => ({ name: `${dangwei}元`, hasReward: activity.GetTabRp(dangwei) }),
    );
    // The tabs have just been given new data, so the choice is put back from the field. If no
    // group stands at that place, the rows below are an empty list.
    this.tabs.selectedIndex = this._chosen;
    this.showRows(this._inOrder(groups[this._chosen]?.cfgs ?? []));
    const amount = StringUtils.addColor(`${activity.recharge}元`, amountColor);
    this.lbToday.textFlow = TextFlowMaker.generateTextFlow(`今日已充值：${amount}`);
  }

  /** What can be claimed comes first, what was claimed last. */
  private _inOrder(rows: readonly RechargeDays[]): RechargeDays[] {
    const { activity } = this;
    // If row 1 is claimed, row 2 still open and row 3 claimable, they rank 2, 1 and 0 and appear
    // as 3, 2, 1. Equal ranks go by `index`.
    const order = ({ index }: RechargeDays) => (activity.canGet(index) ? 0 : activity.hasGet(index) ? 2 : 1);
    return [...rows].sort((one, other) => order(one) - order(other) || one.index - other.index);
  }
}
