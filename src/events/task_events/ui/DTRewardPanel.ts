/*
 * Binds the shared reward list to the dragon's treasure's record and gives it a title picture for
 * each kind.
 */
import { DTRewardType } from '../rewardKinds';
import { dragonTreasure } from '../taskEvents';
import { TaskEventRewards } from './TaskEventRewards';

/** The rewards of the dragon's treasure. */
export class DTRewardPanel extends TaskEventRewards {
  protected readonly event = dragonTreasure;
  protected readonly titles = { [DTRewardType.Awaken]: 'ui_lmmb_bt_lmjx', [DTRewardType.Pay]: 'ui_lmmb_bt_lcjl' };
}
