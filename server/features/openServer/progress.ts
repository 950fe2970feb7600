import { ActivityKaiFuJiJieType as Race } from '../../../src/activity/constants/ActivityKaiFuJiJieType';
import type { Actor } from '../../game/World';
import { type GrowthKind, growths } from '../growths/own';
import { powerOfStars } from '../stars/own';
import { powerOf } from '../strength';

const stageOf = (kind: GrowthKind) => (actor: Actor) => growths({ actor })[kind].stage;

const values: Readonly<Partial<Record<number, (actor: Actor) => number>>> = {
  [Race.ride]: stageOf('ride'),
  [Race.halo]: stageOf('halo'),
  [Race.Guard]: stageOf('guard'),
  [Race.roleWeapon]: stageOf('weapon'),
  [Race.newZhenFa]: stageOf('formation'),
  [Race.JiangXingPower]: powerOfStars,
  [Race.Power]: powerOf,
};

/** How far somebody has come in a race. */
export const reachedIn = (actor: Actor, race: number): number => values[race]?.(actor) ?? 0;
