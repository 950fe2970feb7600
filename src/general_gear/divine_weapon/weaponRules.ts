import type { Attribute, AttrPowerRow } from '../../core/attr/AttributeData';
import { ofSteps, sum, times } from '../../shared/growth/attributeSums';
import type { ForgeRow, PracticeRow, StarRow, WeaponTables } from './tables';

/** What a divine weapon gives, and where it stands. Client and server follow the same rules. */

type List = readonly Attribute[];
type Tables = Partial<WeaponTables>;

/** A level, and the steps that were taken within it. */
export interface Progress {
  level: number;
  exp: number;
}

/** One of the five elements of a weapon. */
export interface ElementGrowth {
  /** 1 to 5. */
  readonly Pos: number;
  /** Strengthening. */
  readonly QH: { level: number };
  /** Forging: its level, and for each grade of material how many were used since then. */
  readonly SD: { level: number; exps: readonly number[] };
}

export interface WeaponGrowth {
  /** Of the general. */
  readonly quality: number;
  /** Practice, and stars. */
  readonly XL: Progress;
  readonly SX: Progress;
  readonly elements: readonly ElementGrowth[];
  readonly aptitudes: List;
}

export const grades = [0, 1, 2];

// Where the weapon stands

export const practiceRow = (tables: Tables, { quality, XL }: WeaponGrowth): PracticeRow | undefined =>
  tables.generalWeaponListConfig?.[quality]?.[XL.level];

export const starRow = (tables: Tables, { quality, SX }: WeaponGrowth): StarRow | undefined =>
  tables.weaponStarConfig?.[quality]?.[SX.level]?.[SX.exp];

/** Whether the last step of a star was taken. True for weapons that have no stars, false for an unknown star. */
export function isLastStep(tables: Tables, { quality, SX }: WeaponGrowth): boolean {
  const stars = tables.weaponStarConfig?.[quality];
  const steps = stars?.[SX.level];
  return stars === undefined || (steps !== undefined && !steps[SX.exp + 1]);
}

export const isLastStar = (tables: Tables, weapon: WeaponGrowth): boolean =>
  isLastStep(tables, weapon) && !tables.weaponStarConfig?.[weapon.quality]?.[weapon.SX.level + 1];

export const forgeRow = (tables: Tables, quality: number, level: number, grade: number): ForgeRow | undefined =>
  tables.weaponShenduanConfig?.[quality]?.[level]?.[grade];

export const isFilled = (row: ForgeRow | undefined, used: number): boolean =>
  row !== undefined && row.exp * used >= row.proexp;

// What it gives

export const attributesOfPractice = (tables: Tables, weapon: WeaponGrowth): Attribute[] =>
  ofSteps(practiceRow(tables, weapon), weapon.XL.exp);

export const attributesOfStrengthening = (tables: Tables, quality: number, { Pos, QH }: ElementGrowth): List =>
  tables.weaponProConfig?.[quality]?.[Pos - 1]?.[QH.level]?.attr ?? [];

/** Of the star, and of the steps that were taken within it. */
export function attributesOfStars(tables: Tables, { quality, SX }: WeaponGrowth): Attribute[] {
  const steps = Object.values(tables.weaponStarConfig?.[quality]?.[SX.level] ?? {});
  const done = steps.map((row) => (row && row.level < SX.exp ? row.attr1 : undefined));
  return sum(tables.weaponStarConfig?.[quality]?.[SX.level]?.[0]?.starAttr, ...done);
}

export function attributesOfForging(tables: Tables, quality: number, { SD }: ElementGrowth): Attribute[] {
  const lists = grades.flatMap((grade) => {
    const row = forgeRow(tables, quality, SD.level, grade);
    return [row?.attr2, times(row?.attr1, SD.exps[grade] ?? 0)];
  });
  return sum(...lists);
}

export function attributesOfWeapon(tables: Tables, weapon: WeaponGrowth): Attribute[] {
  const { quality, elements } = weapon;
  return sum(
    attributesOfPractice(tables, weapon),
    ...elements.map((element) => attributesOfStrengthening(tables, quality, element)),
    attributesOfStars(tables, weapon),
    ...elements.map((element) => attributesOfForging(tables, quality, element)),
  );
}

// Aptitudes raise what the weapon gives

type Names = Readonly<Record<number, AttrPowerRow | undefined>>;

/** In hundredths of a percent. One aptitude may raise several attributes; those that raise none have the type 0. */
export function ratesOfAptitudes(tables: Tables, names: Names, { quality, aptitudes }: WeaponGrowth): Attribute[] {
  const factors = tables.weaponGrowConfig?.[quality]?.[0]?.byattrs ?? [];
  return aptitudes.flatMap(({ type, value }) => {
    const factor = factors.find((one) => one.type === type)?.value;
    if (factor === undefined) return { type: 0, value: 0 };
    const parts = names[type]?.attrType ?? [];
    return (parts.length ? parts : [type]).map((raised) => ({ type: raised, value: factor * value }));
  });
}

export const percentOf = (names: Names, rates: List, type: number): number =>
  names[type] ? (rates.find((rate) => rate.type === type)?.value ?? 0) / 100 : 0;

/** What is added to one attribute of all that the weapon gives; nothing to one that it lacks. */
export function bonusOf(names: Names, rates: List, all: List, type: number): Attribute | undefined {
  const own = all.find((attribute) => attribute.type === type);
  return own && { type, value: (own.value * percentOf(names, rates, type)) / 100 };
}

/** Once for each rate, so that an attribute that is raised by two gains twice. */
export const bonuses = (names: Names, rates: List, all: List): Attribute[] =>
  sum(rates.flatMap(({ type }) => bonusOf(names, rates, all, type) ?? []));
