/*
 * Gathers the records of the growth systems and finds one by its type or by the type of its
 * elixirs. Both searches read the same list, so a system has to be entered there to be found.
 */
import type { UpLvDanType } from '../constants/UpLvDanType';
import { formation } from '../formation/formationSystem';
import { godSoldier } from '../god_soldier/godSoldierSystem';
import { guard } from '../guard/guardSystem';
import { halo } from '../halo/haloSystem';
import { ride } from '../ride/rideSystem';
import type { GrowthSystem } from './GrowthSystem';

/** Everything that grows with the player in stages. */
const growthSystems: readonly GrowthSystem[] = [ride, halo, guard, godSoldier, formation];

/**
 * Undefined if no record has this type, which callers have to allow for.
 */
export const growthSystem = (type: UpLvDanType): GrowthSystem | undefined =>
  growthSystems.find((system) => system.type === type);

/**
 * Takes a plain number, so a type that belongs to no growth system can be asked for and gives
 * undefined.
 */
export const systemOfElixirs = (type: number): GrowthSystem | undefined =>
  growthSystems.find(({ elixirs }) => elixirs === type);
