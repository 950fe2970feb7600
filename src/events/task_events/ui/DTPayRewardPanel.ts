import { LocationProperty } from '../../../core/host/LocationProperty';
import { DTRewardType } from '../rewardKinds';
import { DTRewardPanel } from './DTRewardPanel';

/** What the dragon's treasure gives to those who recharge. */
export class DTPayRewardPanel extends DTRewardPanel {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  override OnOpen(): void {
    this.setTitleImg(DTRewardType.Pay);
    super.OnOpen();
  }
}
