import { fieldOf } from '../campaign';
import type { Sample } from '../types';

/** The pass: its function, the player's level from which on it is open, and its battles, which follow this number. */
export const pass = { function: 2129, level: 36, instance: 5600 };

/** By difficulty, from 1: the power that the last stage takes. */
export const powers = [12_000, 45_000, 160_000];
export const stages = Array.from({ length: 14 }, (_, index) => index + 1);
/** The stages behind which a box stands. */
export const boxStages = [3, 6, 9, 12, 14];

/** The power that a stage takes. Wounds stay, so the first stages are easy. */
export const demandOf = (difficulty: number, stage: number): number =>
  Math.round(powers[difficulty - 1]! * (0.4 + (0.6 * (stage - 1)) / (stages.length - 1)));

export const groundOf = (stage: number): number => fieldOf(((3 * stage) % 10) + 1);

export const battles: Sample<'InstanceConfig'> = Object.fromEntries(
  stages.map((stage) => [pass.instance + stage, { name: `剑门关第${stage}关` }]),
);
