import type { Sample } from '../types';

/** The conquest of the cities: its function, the player's level from which on it is open, and its battles. */
export const conquest = { function: 2070, level: 44, instance: 6700 };

export const battles: Sample<'InstanceConfig'> = { [conquest.instance]: { name: '攻城略地' } };
