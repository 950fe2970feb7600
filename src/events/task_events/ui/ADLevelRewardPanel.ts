import { ADRewardType } from '../rewardKinds';
import { ADRewardPanel } from './ADRewardPanel';

/** What it gives for many finished tasks. */
export class ADLevelRewardPanel extends ADRewardPanel {
  override OnOpen(): void {
    this.setTitleImg(ADRewardType.LEVEL);
    super.OnOpen();
  }
}
