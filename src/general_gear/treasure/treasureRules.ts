import type { Attribute } from '../../core/attr/AttributeData';
import type { TreasureTables } from './tables';

/** What belongs to treasures by the tables. Client and server follow the same rules. */

type Tables = Partial<TreasureTables>;

/** The best quality. */
export const topQuality = 5;
/** So many treasures of a quality are used up to raise another one. */
export const materialsNeeded = 4;
/** So many skills are wished for. */
export const wishes = 5;

/** A camp of a quality, by its place there from 1; nothing without a camp. */
export const campOf = ({ baowuZYSkillConfig }: Tables, quality: number, campId: number) =>
  baowuZYSkillConfig?.[quality]?.[campId - 1];

/** The attributes after the next quality. */
export function raisedAttributes({ baowuBaseConfig }: Tables, quality: number, attrs: readonly Attribute[]) {
  const gains = baowuBaseConfig?.[`promotionAtter${quality}` as 'promotionAtter1'];
  return attrs.map(({ type, value }) => ({ type, value: value + (gains?.[type] ?? 0) }));
}

/** Whether the next quality brings a skill: only to treasures that lack one. */
export const gainsSkill = ({ baowuBaseConfig }: Tables, quality: number, skills: readonly number[]): boolean =>
  skills.length < (baowuBaseConfig?.skillNumber[quality - 1] ?? 0);

export interface Camp {
  quality: number;
  campId: number;
}

/** The different camps of some treasures, by their skills. */
export function campsAmong(tables: Tables, treasures: readonly Camp[]): Camp[] {
  const bySkill = new Map<number, Camp>();
  for (const { quality, campId } of treasures) {
    const camp = campOf(tables, quality, campId);
    if (camp && !bySkill.has(camp.skill)) bySkill.set(camp.skill, { quality, campId });
  }
  return [...bySkill].sort(([one], [other]) => one - other).map(([, camp]) => camp);
}

/** What can be passed on to a treasure: a camp of its materials, or its own. */
export function inheritableCamps(tables: Tables, own: Camp, materials: readonly Camp[]): Camp[] {
  const camps = campsAmong(tables, materials);
  return !own.campId || camps.some(({ campId }) => campId === own.campId) ? camps : [...camps, own];
}

/**
 * Which of the bag's treasures go into the slots of a place, so that the best ones of all are worn there; by power.
 * Answers the place in the list of the bag for each slot that changes. Empty slots are nothing.
 */
export function bestForSlots(worn: readonly (number | undefined)[], bag: readonly number[]): Map<number, number> {
  const powerIn = (slot: number) => worn[slot] ?? 0;
  const weakestFirst = [...worn.keys()].sort((one, other) => powerIn(one) - powerIn(other));
  const bestFirst = [...bag.keys()].sort((one, other) => bag[other]! - bag[one]!);
  return new Map(
    weakestFirst.flatMap((slot, rank) => {
      const best = bestFirst[rank];
      const isBetter = best !== undefined && (worn[slot] === undefined || bag[best]! > powerIn(slot));
      return isBetter ? [[slot, best] as const] : [];
    }),
  );
}
