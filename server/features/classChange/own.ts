import * as tables from '../../../sample/tables/classChange';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { talentRow } from '../../../src/events/class_change/classChangeRules';
import type { TalentRow } from '../../../src/events/class_change/tables';
import { type Player, slice } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import type { Actor } from '../../game/World';

/** A profession that the player has taken up. */
export interface Profession {
  level: number;
  points: number;
  /** Levels by talent. */
  talents: Record<number, number>;
}

export interface Training {
  profession: number;
  /** The day of the server on which it began. */
  firstDay: number;
  hasPill: boolean;
  /** Tasks whose reward was taken. */
  claimed: number[];
  /** How often the player had done things before, by goal: only what comes after counts. */
  before: Record<number, number>;
}

export const ownProfessions = slice('professions', () => ({
  taken: {} as Record<number, Profession>,
  /** Whose skills the player has in battles; 0 for none. */
  followed: 0,
  /** Experience for all of them. */
  pool: 0,
  training: null as Training | null,
}));

export const lessonsOfToday = dailySlice('professionLessons', () => ({ gained: 0, bought: 0 }), nothingOwed);

export const highestLevel = (player: Player): number =>
  Math.max(0, ...Object.values(ownProfessions(player).taken).map(({ level }) => level));

/** The number of the training that the player is in, or that comes next. */
export const roundOf = (player: Player): number => Object.keys(ownProfessions(player).taken).length + 1;

const learntBy = (id: string, { talents }: Profession): TalentRow[] =>
  Object.entries(talents).flatMap(
    ([talent, level]) => talentRow(tables.zhuanzhitalentskillConfig[id]?.[talent], level) ?? [],
  );

/** Every profession makes the player stronger, also one that he does not follow. */
export const attributesOfProfessions = (actor: Actor): Attribute[] =>
  Object.entries(ownProfessions({ actor }).taken).flatMap(([id, own]) => [
    ...(tables.zyRoleConfig[id]?.[own.level - 1]?.attrs ?? []),
    ...learntBy(id, own).flatMap(({ attrs }) => attrs ?? []),
  ]);

/** What the profession that the player follows can do in a battle. */
export function professionSkillsOf(actor: Actor): number[] {
  const { taken, followed } = ownProfessions({ actor });
  const own = taken[followed];
  const row = own && tables.zyRoleConfig[followed]?.[own.level - 1];
  if (!row) return [];
  return [
    ...row.growskill1.filter((_, skill) => row.skillLevel[skill]),
    ...learntBy(String(followed), own).flatMap(({ skillid }) => skillid || []),
  ];
}
