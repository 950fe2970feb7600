import { fashions, stageHalos, stageRides, stageWeapons } from '../../sample/looks';
import { nameOf } from '../features/names';
import { wardrobe } from '../features/wardrobe';
import type { Actor } from '../game/World';
import { firstId, strangerWith } from './strangers';

/** Whoever has so much wears the best that there is. */
const wealthy = 60_000;
/** Power that a player gains with a level. */
const powerOfLevel = 800;
const firstLevel = 10;

const known = new Map<string, Actor>();

/** Nothing costly on the weak, and not the same on everybody. */
function dress(actor: Actor, power: number, number: number): void {
  const own = wardrobe({ actor });
  const wear = (looks: readonly { id: number }[], least = 0): number => {
    const wealth = (power / wealthy - least) / (1 - least);
    const place = Math.floor(wealth * looks.length) - (number % 3);
    return wealth < 0 ? 0 : looks[Math.min(looks.length - 1, Math.max(0, place))]!.id;
  };
  own.ride.worn = wear(stageRides);
  own.weapon.worn = wear(stageWeapons, 0.1);
  own.fashion.worn = number % 5 ? wear(fashions, 0.2) : 0;
  own.halo.worn = wear(stageHalos, 0.5);
}

/** What others see of him: cheap enough for lists. He has no generals. */
export function rivalSeen(power: number, number: number): Actor {
  const sex = number % 2;
  const id = firstId + number;
  const actor: Actor = {
    id,
    account: '',
    serverId: 1,
    name: nameOf(number, sex),
    sex,
    job: 1,
    createdAt: 0,
    slices: {},
  };
  dress(actor, power, number);
  return actor;
}

/**
 * Somebody whom nobody plays, with a player's name, and with looks and generals that fit his power. The same number and
 * power are always the same person.
 */
export function rivalWith(power: number, number: number): Actor {
  const key = `${number}.${power}`;
  const met = known.get(key);
  if (met) return met;
  const { slices, ...seen } = rivalSeen(power, number);
  const level = Math.max(firstLevel, Math.round(power / powerOfLevel));
  const fighter = strangerWith(power, level, number);
  const actor = { ...fighter, ...seen, slices: { ...fighter.slices, ...slices } };
  known.set(key, actor);
  return actor;
}
