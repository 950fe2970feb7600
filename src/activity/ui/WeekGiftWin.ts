import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import { ActivityGroupWin } from './ActivityGroupWin';

/** The activities of the monthly gifts, with a tab each. */
export class WeekGiftWin extends ActivityGroupWin {
  override OnOpen(tab = 0): void {
    super.OnOpen(tab, NewActivityShowConfig.MOUTH_GIFT);
  }
}
