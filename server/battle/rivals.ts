import { fashions, godWeapons, rides, stageHalos, stageRides, stageWeapons } from '../../sample/looks';
import { nameOf } from '../features/names';
import { wardrobe } from '../features/wardrobe';
import type { Actor } from '../game/World';
import { honoursOf } from './honours';
import { firstId, raiseTo, strangerWith } from './strangers';

interface Look {
  id: number;
  quality: number;
}

/** With this power a bot wears the best there is. */
const wealthy = 60_000;
/** Power that a player gains with a level. */
const powerOfLevel = 800;
const firstLevel = 10;
/** Levels reach no higher power. What is beyond comes from everything else that makes players strong. */
const strongest = 60_000;

/** The level at which players and bosses have so much power. */
export const levelWith = (power: number): number =>
  Math.max(firstLevel, Math.round(Math.min(power, strongest) / powerOfLevel));

const known = new Map<string, Actor>();

const byQuality = (looks: readonly Look[]): readonly Look[] =>
  [...looks].sort((one, other) => one.quality - other.quality);
const mounts = byQuality([...stageRides, ...rides]);
const weapons = byQuality([...stageWeapons, ...godWeapons]);
const robes = byQuality(fashions);

/** Gives a bot looks that fit its power, and not the same to all. */
function dress(actor: Actor, power: number, number: number): void {
  const own = wardrobe({ actor });
  /**
   * Chooses from the third of the looks that fits its wealth. Below `least`, a part of the greatest wealth, there are
   * none.
   */
  const choose = (looks: readonly Look[], turn: number, least = 0): number => {
    const wealth = Math.min(1, power / wealthy);
    const range = Math.ceil(looks.length / 3);
    const first = Math.round(((wealth - least) / (1 - least)) * (looks.length - range));
    return wealth < least ? 0 : looks[first + ((turn * number) % range)]!.id;
  };
  own.ride.worn = choose(mounts, 5);
  own.weapon.worn = choose(weapons, 7, 0.1);
  own.fashion.worn = number % 4 ? choose(robes, 3, 0.2) : 0;
  own.halo.worn = choose(stageHalos, 1, 0.5);
}

/** A bot as others see it, without generals: cheap enough for lists. */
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
    slices: { headFrames: honoursOf(levelWith(power), number).headFrames },
  };
  dress(actor, power, number);
  return actor;
}

/**
 * A bot with a player's name, and with looks and generals that fit its power. The same number and power always give the
 * same one.
 */
export function rivalWith(power: number, number: number): Actor {
  const key = `${number}.${power}`;
  const met = known.get(key);
  if (met) return met;
  const { slices, ...seen } = rivalSeen(power, number);
  const fighter = strangerWith(power, levelWith(power), number);
  const actor = { ...fighter, ...seen, slices: { ...fighter.slices, ...slices } };
  // His looks make him stronger, too.
  raiseTo(power, actor);
  known.set(key, actor);
  return actor;
}
