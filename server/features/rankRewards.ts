import type { Table } from '../../src/config/tables';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { bandsAround, type RankBand } from '../../src/shared/ranks/rankBands';
import type { GameServer } from '../game/GameServer';
import type { Actor } from '../game/World';
import { sendMail } from './mail/box';

/** What a place in a ranking is worth; nothing for places that the table does not have. */
export const worthOf = (place: number, table: Table<RankBand>): readonly RewardEntry[] =>
  bandsAround(place, table).own?.rankReward ?? [];

/** Sends everybody what his place is worth, the best first. `where` names the ranking. */
export function rewardPlaces(
  server: GameServer,
  ranked: readonly Actor[],
  table: Table<RankBand>,
  where: string,
): void {
  for (const [before, actor] of ranked.entries()) {
    const rewards = worthOf(before + 1, table);
    const text = `您在${where}中名列第${before + 1}名，奖励请查收。`;
    if (rewards.length) sendMail(server, actor, { title: `${where}奖励`, text, rewards });
  }
}
