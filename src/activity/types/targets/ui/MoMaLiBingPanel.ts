import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType74Data } from '../ActivityType74Data';
import { TaskRwardItem } from './TaskRwardItem';

const MoMaLiBingSkin = activitySkin('MoMaLiBingSkin', activityRows(TaskRwardItem));

/** Targets in one list. While it is open, each stays in its place. */
export class MoMaLiBingPanel extends skinned(ActivityPanel<ActivityType74Data>, MoMaLiBingSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.showRows(this.activity.GetShowList());
  }
}
