import { bossOf, fieldOf } from '../campaign';
import type { Sample } from '../types';

/** The page of the event, and what its red dot goes by; both open together. */
export const functions = [2136, 2021];
export const level = 28;

/** The guard of the store, who lives longer than anybody can fight him. */
export const guard = { instance: 5700, boss: bossOf(12), ground: fieldOf(4), seconds: 45, life: 40_000_000 };
/** The battle against robbers on the way home. */
export const robbery = { instance: 5701, ground: fieldOf(2) };

export const battles: Sample<'InstanceConfig'> = {
  [guard.instance]: { name: '夜袭乌巢' },
  [robbery.instance]: { name: '夜袭抢夺' },
};
