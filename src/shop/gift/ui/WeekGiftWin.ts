import { ActivityGroupWin } from '../../../activity/ui/ActivityGroupWin';
import { NewActivityShowConfig } from '../../../shared/activities/NewActivityShowConfig';

/** The activities of the monthly gifts, with a tab each. */
export class WeekGiftWin extends ActivityGroupWin {
  override OnOpen(tab = 0): void {
    super.OnOpen(tab, NewActivityShowConfig.MOUTH_GIFT);
  }
}
