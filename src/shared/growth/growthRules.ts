import type { ConfigTables } from '../../config/tables';
import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import type { Addition, StageRow } from '../../role_growth/tables';

/** What the stages of growth systems come to. */

type List = readonly Attribute[];
type PieceRow = NonNullable<ConfigTables['CharacterConfig'][string]>;

export const sumOf = (...lists: (List | undefined)[]): Attribute[] =>
  AttributeData.AttrAddition(
    undefined,
    lists.flatMap((list) => list ?? []),
  );

export const timesOf = (list: List | undefined, factor: number): Attribute[] =>
  (list ?? []).map(({ type, value }) => ({ type, value: value * factor }));

/** What a stage gives from its beginning. */
export const beginningOf = ({ attrpower2, attrpowers, attrpowere }: StageRow = {}): List =>
  attrpower2 ?? attrpowers ?? attrpowere ?? [];

/** What a stage gives after some of its steps. What they add may be rounded down. */
export function attributesOfStage(row: StageRow | undefined, steps: number, isWhole = false): Attribute[] {
  const ofStep = row?.attrpower1 ?? row?.attrpower ?? [];
  return sumOf(beginningOf(row), AttributeData.AttrXCoefficient(ofStep, steps, isWhole));
}

/** What the player looks like in a stage; 0 for nothing. */
export const lookOf = (row: StageRow | undefined): number => row?.skinid ?? row?.pid ?? 0;

/** How far the bar of a stage is after some of its steps, and how long it is. */
export function barOf({ exp = 0, upnum = 0, proexp = upnum * exp }: StageRow, steps: number) {
  return { value: steps * exp, maximum: proexp };
}

/** What the rest of a stage costs of the first thing that its steps take. */
export function costOfRest({ upnum = 0, cost }: StageRow = {}, steps: number): number {
  return Math.max(0, upnum - steps) * (cost?.[0]?.count ?? 0);
}

/** The soul changes with each second stage. */
export const soulStageAfter = (stage: number): number => stage + 2 - (stage % 2);

/** What titles add to a growth system, in ten-thousandths by attribute. */
export function withTitles(attributes: List, bonus: Readonly<Record<number, Attribute>> = {}): Attribute[] {
  return attributes.map(({ type, value }) => ({ type, value: value * (1 + (bonus[type]?.value ?? 0) / 10_000) }));
}

export const forGenerals = (additions: readonly Addition[] | undefined): readonly Addition[] =>
  additions?.filter(({ field }) => field === 1) ?? [];

// Bonus attributes of equipment with a chance: each system counts them differently

export const timesChance = ({ ridernumber, riderandom }: PieceRow): Attribute[] =>
  timesOf(ridernumber, riderandom || 1);

/** The chance in whole times, at least once. */
export const timesWholeChance = (row: PieceRow): Attribute[] =>
  timesChance({ ...row, riderandom: Math.max(1, row.riderandom ?? 1) });
/** Halos count only the first one. */
export const firstChance = ({ ridernumber, riderandom }: PieceRow): Attribute[] =>
  riderandom ? timesOf(ridernumber?.slice(0, 1), riderandom) : [];
