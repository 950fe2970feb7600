import { AttrPowerConfig } from '../../sample/tables/attributes';
import { CharacterConfig } from '../../sample/tables/equipment';
import { type Player, slice } from '../game/Player';
import type { Actor } from '../game/World';
import type { Held } from '../goods/bag';
import { levelOf } from './character';
import { attributesOfProfessions } from './classChange/own';
import { attributesOfMedal } from './daily/own';
import { attributesOfOffice } from './daily/ownOffice';
import { attributesOfRecords } from './generals/ownRecords';
import { powerOfGenerals } from './generals/strength';
import { attributesOfBagua } from './growths/baguaCards';
import { attributesOfGrowths } from './growths/own';
import { attributesOfBooks } from './growths/ownBooks';
import { attributesOfGuildSkills } from './guild/ownSkills';
import { attributesOfHandbook } from './handbook/own';
import { attributesOfDeities } from './ownDeities';
import { attributesOfForging } from './ownForging';
import { attributesOfSouls } from './soulGrowth';
import { attributesOfSwords } from './swords/own';
import { vigourOf } from './vigour';
import { attributesOfLooks } from './wardrobe';

const slots = Array.from({ length: 10 });

/** What the role wears and has learnt. */
export const gear = slice('gear', () => ({
  /** By slot. */
  worn: slots.map((): Held | null => null),
  deity: slots.map((): Held | null => null),
  /** Levels: the normal attack first. */
  skills: [1, 1, 1, 1, 1],
}));

/** Attributes by type, with their fractions: what the level gives, and everything that the role wears and has made of it. */
function sumsOf(actor: Actor): number[] {
  const level = levelOf(actor);
  const { worn, deity, skills } = gear({ actor });
  const learnt = skills.reduce((sum, skill) => sum + skill, 0);
  const sums: number[] = Array.from({ length: 23 }, () => 0);
  const share = 100 * Math.floor(level / 5);
  Object.assign(sums, { 1: 2400 + 260 * level, 2: 70 + 9 * level + 2 * learnt, 3: 40 + 3 * level, 4: 300, 5: 100 });
  Object.assign(sums, { 6: 5 * level, 7: 4 * level, 8: share, 9: share, 10: share, 12: 2 * share, 13: share });
  Object.assign(sums, { 14: level, 15: level, 16: share, 17: share, 18: 3 * level, 19: 2 * level });
  Object.assign(sums, { 21: 6 * level, 22: 5 * level });
  const ofGear = [...worn, ...deity].flatMap((piece) => (piece && CharacterConfig[piece.id]?.attrs) || []);
  const others = [
    ...attributesOfForging(actor),
    ...attributesOfDeities(
      actor,
      deity.map((piece) => piece?.id ?? 0),
    ),
    ...attributesOfLooks(actor),
    ...attributesOfGrowths(actor),
    ...attributesOfBagua(actor),
    ...attributesOfBooks(actor),
    ...attributesOfSouls(actor),
    ...attributesOfSwords(actor),
    ...attributesOfRecords(actor),
    ...attributesOfHandbook(actor),
    ...attributesOfProfessions(actor),
    ...attributesOfMedal(actor),
    ...attributesOfOffice(actor),
    ...attributesOfGuildSkills(actor),
  ];
  for (const { type, value } of [...ofGear, ...others]) sums[type]! += value;
  sums[0] = sums[1]!;
  return sums;
}

/** Whole numbers by type. */
export const attributesOf = (actor: Actor): number[] => sumsOf(actor).map(Math.floor);

/** Of the role, together with the generals of his formation. */
export function powerOf(actor: Actor): number {
  const score = sumsOf(actor).reduce((sum, value, type) => sum + value * (AttrPowerConfig[type]?.power ?? 0), 0);
  return Math.floor(((Math.floor(score / 100 + 1e-6) + powerOfGenerals(actor)) * vigourOf(actor)) / 100);
}

/** To be called whenever something changed that makes the role or his generals stronger or weaker. */
export function tellStrength(player: Player): void {
  const { actor } = player;
  player.push('sub_role_att_change', { attributeData: attributesOf(actor), power: powerOf(actor) });
}
