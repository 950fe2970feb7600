import { bossOf, fieldOf, soldiersOf } from '../campaign';
import type { Sample } from '../types';

export interface Ladder {
  /** The function (`DeblockingType`) that it belongs to, and the player's level from which on it is open. */
  function: number;
  level: number;
  /** What a player needs for the first floor, and for the last. */
  from: number;
  to: number;
  /** Its battles have the numbers after this one. */
  instance: number;
  /** What a floor is called. */
  name(floor: number): string;
}

/** Ways up, floor by floor, from easy to hard. They open one after the other. */
export const drill: Ladder = {
  function: 36,
  level: 13,
  from: 8000,
  to: 820_000,
  instance: 6000,
  name: (floor) => `沙场演武第${floor}关`,
};
export const heaven: Ladder = {
  function: 38,
  level: 17,
  from: 9500,
  to: 800_000,
  instance: 6100,
  name: (floor) => `过关斩将第${floor}关`,
};
export const bookTower: Ladder = {
  function: 2122,
  level: 22,
  from: 11_000,
  to: 3_200_000,
  instance: 6200,
  name: (floor) => `通天塔第${floor}层`,
};
export const jobTower: Ladder = {
  function: 2140,
  level: 32,
  from: 13_000,
  to: 3_200_000,
  instance: 6300,
  name: (floor) => `职业塔第${floor}层`,
};
export const ladders = [drill, heaven, bookTower, jobTower];

export const lastFloor = 30;
export const floors = Array.from({ length: lastFloor }, (_, index) => index + 1);

/** Every so many floors there is a milestone, whose foes are harder and whose reward is bigger. */
const stretch = 5;
export const isMilestone = (floor: number): boolean => floor % stretch === 0;

/** What a player needs, growing by the same part from floor to floor. */
export function demandOf({ from, to }: Ladder, floor: number): number {
  const power = from * (to / from) ** ((floor - 1) / (lastFloor - 1));
  return 10 * Math.round((power * (isMilestone(floor) ? 1.06 : 1)) / 10);
}

/** Whoever is so much stronger need not watch the battle. */
const superior = 1.4;
export const skipPowerOf = (ladder: Ladder, floor: number): number => Math.round(superior * demandOf(ladder, floor));

/** The land of the campaign on which a floor stands, and who waits there. */
const landOf = ({ function: shift }: Ladder, floor: number): number => ((7 * floor + shift) % 60) + 1;
export const groundOf = (ladder: Ladder, floor: number): number => fieldOf(landOf(ladder, floor));
export const leaderOf = (ladder: Ladder, floor: number): number => bossOf(landOf(ladder, floor));
export const foesOf = (ladder: Ladder, floor: number): number[] => [
  leaderOf(ladder, floor),
  ...soldiersOf(landOf(ladder, floor)),
];

/** What is special about them: each of their blows hurts more, and each one they take hurts less. */
export const specialTypes = [14, 15];
export const specialOf = (ladder: Ladder, floor: number): { type: number; value: number }[] =>
  specialTypes.map((type) => ({ type, value: Math.round(demandOf(ladder, floor) / 400) }));

/** The activity that lends books to those who climb the tower. */
export const bookTrial = 801;

export const battles: Sample<'InstanceConfig'> = Object.fromEntries(
  ladders.flatMap((ladder) =>
    floors.map((floor) => [ladder.instance + floor, { name: ladder.name(floor), jbutton: skipPowerOf(ladder, floor) }]),
  ),
);
