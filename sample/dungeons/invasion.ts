import { fieldOf, landOf, soldiersOf } from '../campaign';
import type { Sample } from '../types';

/** A stage in whose land the invaders live. */
const home = Array.from({ length: 12 }, (_, at) => at + 1).find((stage) => landOf(stage) === '南疆')!;

/** Invaders come in waves, and all players of a server defend the city. */
export const invasion = {
  map: 30005,
  instance: 5860,
  ground: fieldOf(home),
  soldiers: soldiersOf(home),
  seconds: 90,
  /** Those who fight beside a troop's leader come in so many waves. */
  rounds: 3,
};

/** Defenders win them, and use them on buildings. */
export const invasionProps = { speed: 200_041, reinforcement: 200_042, shield: 200_043 };

export const battles: Sample<'InstanceConfig'> = { [invasion.instance]: { name: '南蛮入侵' } };
