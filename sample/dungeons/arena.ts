import type { Sample } from '../types';

/** In the arena of the server, whoever wins takes the other one's place. */
export const arena = {
  function: 42,
  level: 15,
  instance: 1601,
  /** Everybody begins on the last place; bots hold the others at first. */
  lastPlace: 500,
  /** The power that one needs on the last place, and on the first. */
  from: 6500,
  to: 400_000,
};

/** On the season's ladder players of all servers are matched. */
export const seasonLadder = { function: 61, level: 28, instance: 1701 };

/** The higher the place, the larger is each step to the next one. */
export function powerOfPlace(place: number): number {
  const { from, to, lastPlace } = arena;
  const height = 1 - Math.log(place) / Math.log(lastPlace);
  return 100 * Math.round((from * (to / from) ** height) / 100);
}

export const battles: Sample<'InstanceConfig'> = {
  [arena.instance]: { name: '竞技场', desc: '一决高下。', jbutton: 0 },
  [seasonLadder.instance]: { name: '无双争霸', desc: '天下无双。', jbutton: 0 },
};
