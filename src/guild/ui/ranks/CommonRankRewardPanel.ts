import { rowsOf, type Table } from '../../../config/tables';
import type { Cost } from '../../../core/checks/Checker';
import { medalOf } from '../../../shared/ranks/GangBossRankItemPanel';
import { RewardPage } from '../../../shared/ranks/RewardPage';

/** From this last place on a band is for everybody who took part. */
const everybody = 100_000;

/** Rewards for the places from `id` to `rank`. */
export interface PlaceRewards {
  id: number;
  rank: number;
  showitem: readonly Cost[];
}

/** What the places of any ranking are worth; the tab hands over its table. */
export class CommonRankRewardPanel extends RewardPage {
  static override NAME = '奖励预览';
  configs: Table<PlaceRewards> | undefined;

  override OnOpen(): void {
    this.showRewards(
      rowsOf(this.configs).map(({ id, rank, showitem }) => ({
        title: rank < everybody ? `${id}-${rank}名` : '参与奖励',
        medal: id === rank ? medalOf(id) : '',
        rewards: showitem,
      })),
    );
  }
}
