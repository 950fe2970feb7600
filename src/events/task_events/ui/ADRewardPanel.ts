/*
 * Binds the shared reward list to the adventure log's record and gives it a title picture for each
 * kind.
 */
import { ADRewardType } from '../rewardKinds';
import { adventureLog } from '../taskEvents';
import { TaskEventRewards } from './TaskEventRewards';

/** The rewards of the adventure log. */
export class ADRewardPanel extends TaskEventRewards {
  protected readonly event = adventureLog;
  protected readonly titles = { [ADRewardType.LEVEL]: 'ui_lbrz_tcbt_djjl', [ADRewardType.Pay]: 'ui_lmmb_bt_lcjl' };
}
