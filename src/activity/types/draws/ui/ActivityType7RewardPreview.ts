import { skinned } from '../../../../engine/ui/skin';
import { PopupView } from '../../../../ui/framework/PopupView';
import { chanceSkin } from '../../../../ui/widgets/lists/chanceSkin';
import type { ActivityType7Data } from '../ActivityType7Data';

/** How likely each reward of a draw is. */
export class ActivityType7RewardPreview extends skinned(PopupView, chanceSkin('ActvityType7RewardPreviewSkin')) {
  static openCheck = (data?: unknown): boolean => data !== undefined;

  override OnOpen(activity?: ActivityType7Data): void {
    super.OnOpen();
    this.list.dataProvider = activity?.GetChances() ?? [];
  }
}
