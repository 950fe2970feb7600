import { fieldOf } from '../campaign';
import type { Sample } from '../types';

/** Its function, and where members of guilds rob each other. */
export const grainRobbing = { function: 1080, instance: 5665, ground: fieldOf(5) };

export const battles: Sample<'InstanceConfig'> = { [grainRobbing.instance]: { name: '夺粮' } };
