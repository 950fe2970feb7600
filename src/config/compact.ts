/** A skill as the fight uses it and as windows show it. */
export interface SkillRow {
  style: number;
  isnorattack: number;
  actionid: number;
  actionkey: string;
  /** Milliseconds. */
  cd: number;
  /** One list of `SkillsExeConfig` ids for each step. */
  actions: number[][];
  icon: string;
  energy: number;
  anger: number;
  skinname: string;
  quality: number;
  desc: string;
  /** 0 to 1. */
  useRate: number;
  showImg: string;
}

/** One step of a skill: the effects it causes and their two numbers. */
export interface SkillStepRow {
  args: { id: number[]; a: number; b: number };
}

export interface EffectRow {
  effectId: number;
  effectKey: string;
  isBuff: number;
  overlayType: number;
  group: number;
  /** Action that the carrier is made to play. */
  actionKey: string;
  buffActType: number;
  state: string | number | [string, number];
  special: number;
  skinName: string;
  desc: string;
  quality: number;
  icon: string;
}

/** The order in which a fighter at place `pos` of the formation chooses targets: places on the other side. */
export interface TargetRule {
  pos: number;
  data: readonly number[];
}

export interface InstanceRow {
  name: string;
  desc: string;
  jbutton: number;
  SelectTarget: readonly TargetRule[];
}

export interface ChapterRow {
  challengelevel: number;
  desc: string;
  goldEff: number;
  zhanli: number;
}

/** The tables whose rows are stored as lists, with the fields that a row must have. */
export interface CompactRows {
  EffectsConfig: EffectRow;
  SkillsExeConfig: SkillStepRow;
  SkillsConfig: SkillRow;
  InstanceConfig: InstanceRow;
  ChaptersConfig: ChapterRow;
}

export const compactTables: readonly (keyof CompactRows)[] = [
  'EffectsConfig',
  'SkillsExeConfig',
  'SkillsConfig',
  'InstanceConfig',
  'ChaptersConfig',
];

/** Rows as lists of values; the table's `_keys` companion says which position holds which field. */
export interface CompactTable<Row> {
  [id: string]: readonly Row[keyof Row][] | undefined;
}

export type FieldPositions<Row> = { readonly [Name in keyof Row]: number };

/** One field of a row; nothing when the table has no such row. */
export function compactField<Row, Name extends keyof Row>(
  table: CompactTable<Row>,
  positions: FieldPositions<Row>,
  id: number | string,
  name: Name,
): Row[Name] | undefined {
  return table[id]?.[positions[name]] as Row[Name] | undefined;
}
