import { fieldOf } from '../campaign';
import type { Sample } from '../types';

/** Its function, the player's level from which on it is open, and where the strongholds stand. */
export const guildWar = { function: 2016, level: 30, instance: 5650, ground: fieldOf(7) };

export const battles: Sample<'InstanceConfig'> = { [guildWar.instance]: { name: '联盟战' } };
