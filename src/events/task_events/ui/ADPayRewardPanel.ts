import { LocationProperty } from '../../../core/host/LocationProperty';
import { ADRewardType } from '../rewardKinds';
import { ADRewardPanel } from './ADRewardPanel';

/** What the adventure log gives to those who recharge. */
export class ADPayRewardPanel extends ADRewardPanel {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  override OnOpen(): void {
    this.setTitleImg(ADRewardType.Pay);
    super.OnOpen();
  }
}
