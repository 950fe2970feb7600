import { rowsOf } from '../../../config/tables';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import '../../tables';

/** The circle of prizes, and the rewards for what was spent in a week. */
export class QZDBModel extends BaseSystem {
  /** The token for a draw. */
  readonly costID = 8001;
  drawCount = 0;
  /** Ingots that were spent this week, and the rewards for them that were taken. */
  consume = 0;
  rewards: readonly number[] = [];

  isDrawRedPoint(): boolean {
    const [cost] = GG.Config.CircleDrawConfig?.[this.drawCount]?.cost ?? [];
    return cost !== undefined && GG.UserBag.GetCount(this.costID) >= cost.count;
  }

  isWeekRedPoint(): boolean {
    return rowsOf(GG.Config.CircleDrawConsumeConfig).some(
      ({ index, consume }) => this.consume >= consume && !this.rewards.includes(index),
    );
  }
}
