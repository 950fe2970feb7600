import { demandsOf, fieldOf } from '../campaign';
import type { Sample } from '../types';

/** The bosses of a guild's chapters. Many fights bring each of them down. */
export const chiefs = {
  instance: 5660,
  ground: fieldOf(3),
  seconds: 60,
  endurance: 8,
  powerOf: (chapter: number): number => demandsOf(10 + 3 * chapter).power,
};

export const battles: Sample<'InstanceConfig'> = {
  [chiefs.instance]: { name: '联盟首领' },
};
