import { rowsOf } from '../../config/tables';
import { ArenaNewDayRewardItem } from './ArenaNewDayRewardItem';
import { ArenaNewRankMainPanel } from './ArenaNewRankMainPanel';

/** What all places of a ranking are worth. */
export class ArenaNewDayRewardPanel extends ArenaNewRankMainPanel {
  static override NAME = '每日奖励';

  override OnOpen(): void {
    this.list.itemRenderer = ArenaNewDayRewardItem;
    this.list.dataProvider = rowsOf(this.config);
    this.follow(this.UpdateContent);
  }
}
