import {
  HandBookEvolutionConfig,
  HandBookStarConfig,
  PotentialConfig,
  petLvproConfig,
} from '../../../sample/tables/generals';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Player } from '../../game/Player';
import { army, type General } from './army';
import { qualityOf } from './strength';
import { openSlots, returnGems } from './wornGems';

/** All that a general's levels, stages and potential have cost. */
export function spentOn(player: Player, general: General): RewardEntry[] {
  const quality = qualityOf(general);
  const levels = (petLvproConfig[quality] ?? []).slice(0, general.level - 1);
  const stages = Object.values(HandBookEvolutionConfig[quality] ?? {}).slice(0, general.steps);
  const potential = army(player).potential[general.dbid] ?? 0;
  const awakened = Object.values(PotentialConfig[quality] ?? {}).slice(0, potential);
  return [
    ...levels.flatMap((row) => row.cost ?? []),
    ...stages.flatMap((row) => row?.stageitem ?? []),
    ...awakened.flatMap((row) => row?.itemid ?? []),
  ];
}

/** What is left of a general of a kind who is dismissed, beside what he has cost. */
export const leftOf = (kind: number, star: number): readonly RewardEntry[] =>
  HandBookStarConfig[kind]?.[star]?.decompose ?? [];

/** As he came, but for his stars and the gems that they let him keep. */
export function startAnew(player: Player, general: General, star = general.star): void {
  returnGems(player, general.dbid, openSlots(star));
  Object.assign(general, { level: 1, steps: 0, star });
  delete army(player).potential[general.dbid];
}
