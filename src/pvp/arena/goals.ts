import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import { RewardState } from '../../shared/dungeons/RewardRow';

export interface Goal<Row> {
  config: Row;
  state: RewardState;
}

/** What waits for the player comes first, then what is still ahead. */
function listed<Row extends { id: number }>(
  rows: readonly Row[],
  claimed: readonly number[],
  isReached: (row: Row) => boolean,
): Goal<Row>[] {
  const goals = rows.map((config) => {
    const taken = claimed[config.id - 1] ? RewardState.Taken : RewardState.Waiting;
    return { config, state: isReached(config) ? taken : RewardState.Ahead };
  });
  return goals.sort((one, other) => one.state - other.state || one.config.id - other.config.id);
}

/** Places that the player may have reached once. */
export const placeGoals = () =>
  listed(rowsOf(GG.Config.ArenaRankTargetConfig), GG.Arena.arenaReachList, ({ rank }) => GG.Arena.isPlaceReached(rank));

/** Numbers of challenges in this week. */
export const weeklyGoals = () =>
  listed(
    rowsOf(GG.Config.ArenaMarkTargetConfig),
    GG.Arena.arenaWeekReachList,
    ({ mark }) => GG.Arena.arenTotalCount >= mark,
  );
