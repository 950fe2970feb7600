import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { RewardEntry } from '../../core/helpers/Util';

type Attributes = readonly Attribute[];
type Costs = readonly RewardEntry[];

export interface GeneralSoulRow {
  id?: number;
  name?: string;
  quality?: number;
  icon?: string;
  /** Place in the list. */
  sortid?: number;
  /** What activates it, and what that gives. */
  actreward?: Costs;
  atter?: Attributes;
  /** Avatar in battles, and its scale. */
  actionid: number;
  scale: number;
  /** Its tree of talents, 1 to 4. */
  Talent?: number;
}

/** Levels and stars, each of which takes several steps. */
export interface SoulStepRow {
  /** Of one step; nothing after the last. */
  cost?: Costs;
  /** For each step, and of the level itself. */
  attrpower1?: Attributes;
  attrpower2?: Attributes;
  /** Progress of one step, and of the whole level. */
  exp?: number;
  proexp?: number;
}

export interface SoulLevelRow extends SoulStepRow {
  /** Points for talents that there are at this level. */
  awaketalent?: number;
}

export interface GeneralSoulStarRow extends SoulStepRow {
  /** The soul, and its skill at this star. */
  id: number;
  skill: number;
}

export interface SoulCastRow {
  level?: number;
  cost?: Costs;
  atter?: Attributes;
  /** What this level brings, and the bonus of some of them. */
  desc?: string;
  desc1?: string;
}

export interface SoulTalentRow {
  id: number;
  /** The tree to which it belongs. */
  type: number;
  name?: string;
  icon?: string;
  /** Kind of its frame. */
  dicon?: number;
  /** With the letter d in place of the value. */
  dec?: string;
  /** Talents that lead to it, with the level that they need. One is enough. */
  pretalent?: readonly { id: number; value: number }[];
  /** Points that must be left for a step. */
  prointtalent?: number;
}

export interface SoulTalentLevelRow {
  attribute?: Attributes;
  attribute2?: Attributes;
  consume?: Costs;
}

export interface SoulStoneRow {
  id?: number;
  /** Of each level. */
  cost?: Costs;
  /** For each level; the second ones raise the whole soul, in hundredths of a percent. */
  attrpower1?: Attributes;
  attrpower2?: Attributes;
}

/** What souls are and how they grow. */
export interface SoulTables {
  jianghunListConfig: Table<GeneralSoulRow>;
  jianghunLvproConfig: Table<SoulLevelRow>;
  /** By soul, then by star. */
  jianghunStarConfig: Table<Table<GeneralSoulStarRow>>;
  /** By level of casting. */
  jianghunZhuhunConfig: Table<SoulCastRow>;
  jianghunTalentConfig: Table<SoulTalentRow>;
  /** By talent, then by level. */
  jianghunTalenteffectConfig: Table<Table<SoulTalentLevelRow>>;
  /** By quality of the soul: its stones. */
  jianghunFushiConfig: Table<readonly SoulStoneRow[]>;
  /** By star: how far stones can rise. By quality: how they look. */
  jianghunBaseConfig: { fushiLimit: readonly number[]; fushiPic?: Readonly<Record<number, string>> };
  /** What all stones of a soul give once they have reached a level. */
  fushiAttrConfig: Table<{ level: number; attrpower: Attributes }>;
}

declare module '../../config/tables' {
  interface ConfigTables extends SoulTables {}
}
