import { bossOf, fieldOf } from '../campaign';
import type { Sample } from '../types';

/** Their battles. */
export const instance = 5550;

export const mostStars = 7;

/** Bosses of the campaign who are wanted, each on the map of his stage. */
const wanted = [1, 8, 15, 22, 29, 36, 43, 50].map((stage) => ({ boss: bossOf(stage), stage, ground: fieldOf(stage) }));

/** Each with every number of stars. */
export const bounties = wanted.flatMap((one, index) =>
  Array.from({ length: mostStars }, (_, at) => ({ ...one, id: mostStars * index + at + 1, star: at + 1 })),
);

/** The same one with all stars. */
export const withAllStars = (id: number): number => Math.ceil(id / mostStars) * mostStars;

export const battles: Sample<'InstanceConfig'> = { [instance]: { name: '悬赏缉拿' } };
