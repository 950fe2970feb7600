import type { Cost } from '../../../core/checks/Checker';
import { PlaceRewardRow } from '../../../shared/ranks/ArenaNewDayRewardItem';

/** Its places are longer than those of other rankings. */
const rewardsAt = 134;

export interface LeagueReward {
  rank: readonly [first: number, last: number];
  reward: readonly Cost[];
}

/** Some places of the tournament, and what they are worth. */
export class vlwsRewardItem extends PlaceRewardRow {
  protected override dataChanged(): void {
    const { rank, reward }: LeagueReward = this.data;
    const [first, last] = rank;
    this.list.x = rewardsAt;
    this.showPlace(this.itemIndex, first === last ? `${first}名` : `${first}-${last}名`, reward);
  }
}
