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

/** What dismissing a general returns, beside what was spent on him. */
export const leftOf = (kind: number, star: number): readonly RewardEntry[] =>
  HandBookStarConfig[kind]?.[star]?.decompose ?? [];

/** Resets a general, except for his stars and the gems that they allow him. */
export function startAnew(player: Player, general: General, star = general.star): void {
  returnGems(player, general.dbid, openSlots(star));
  Object.assign(general, { level: 1, steps: 0, star });
  delete army(player).potential[general.dbid];
}
