import { DTRewardType } from '../rewardKinds';
import { DTRewardPanel } from './DTRewardPanel';

/** What it gives for many finished tasks. */
export class DTAwakenRewardPanel extends DTRewardPanel {
  override OnOpen(): void {
    this.setTitleImg(DTRewardType.Awaken);
    super.OnOpen();
  }
}
