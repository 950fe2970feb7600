import type { Sample } from '../types';

/** The arena of all servers: open at some times, for whoever has come so far. */
export const worldArena = { function: 2130, level: 62, instance: 1711 };

export const battles: Sample<'InstanceConfig'> = {
  [worldArena.instance]: { name: '天下武会', desc: '天下英雄，同台竞技。', jbutton: 0 },
};
