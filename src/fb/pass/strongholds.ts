import { GG } from '../../core/registry/GG';
import type { Stronghold } from './RedCliffModel';

/** Souls that a stronghold on a floor is worth, before the bonus of the floor. They may be a fraction. */
export function soulsFor(floor: number, { y = 1, power = 0 }: Stronghold): number {
  const row = GG.Config.HundredPowerConfig[floor]?.[y - 1];
  if (!row) return 0;
  const base = row.basereward[0]?.count ?? 0;
  const bonus = power > (row.maxpowersec[0] ?? 0) ? row.rewardadd1 : row.rewardadd2;
  return base + (base * bonus) / 10_000;
}
