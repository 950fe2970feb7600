import { ADRewardType } from '../rewardKinds';
import { ADRewardPanel } from './ADRewardPanel';

/** What the adventure log gives to those who recharge. */
export class ADPayRewardPanel extends ADRewardPanel {
  override OnOpen(): void {
    this.setTitleImg(ADRewardType.Pay);
    super.OnOpen();
  }
}
