import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType2Data } from '../ActivityType2Data';
import { AccumulateRechargeItem } from './AccumulateRechargeItem';

const AccumulateRechargeSkin = activitySkin('AccumulateRechargeSkin', activityRows(AccumulateRechargeItem));

/** Rewards for what was recharged today. While it is open, each stays in its place. */
export class AccumulateRechargePanel extends skinned(ActivityPanel<ActivityType2Data>, AccumulateRechargeSkin) {
  private _day = 0;

  override OnOpen(): void {
    super.OnOpen();
    this._day = 0;
  }

  /** A new day has tiers of its own. */
  override UpdateContent(): void {
    const { activity } = this;
    if (this._day === activity.runday) return;
    this._day = activity.runday;
    const order = ({ index }: { index: number }) => Number(activity.hasGet(index));
    this.showRows([...activity.GetCfgs()].sort((one, other) => order(one) - order(other)));
  }
}
