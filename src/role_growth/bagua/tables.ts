import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { RewardEntry } from '../../core/helpers/Util';

/** What a step costs; the last row has none. */
interface CostRow {
  cost?: readonly RewardEntry[];
}

export interface BaguaTypeRow {
  type: number;
  name: string;
  icon: string;
  quality: number;
  /** Its place among cards that are as good. */
  sort: number;
  /** Its skill until it learns a better one. */
  skill?: number;
}

/** One of the eight parts of a card. */
export interface BaguaPartRow extends CostRow {
  id: number;
  partname: string;
  pic: string;
  /** What each level adds. */
  attrs?: readonly Attribute[];
}

/** What a card gives for every ten levels. */
export interface BaguaStageRow {
  /** The stage that enables it, and the level at which that begins. */
  addlevel: number;
  condition: number;
  attrs: readonly Attribute[];
}

export interface BaguaSkillRow {
  /** The level that all parts must have. */
  level: number;
  /** The first is the card's. */
  skill?: readonly number[];
  icon?: string;
  pic?: string;
}

export interface BaguaRuneRow extends CostRow {
  attrs1?: readonly Attribute[];
  /** Only some levels: what a stage adds. */
  attrs2?: readonly Attribute[];
}

export interface BaguaGateRow extends CostRow {
  /** What each refinement within the level adds, and what the level itself adds. */
  attrpower1?: readonly Attribute[];
  attrpower2?: readonly Attribute[];
  /** Raises all of them, in percent. */
  attrpower3?: number;
  /** What a refinement is worth on the bar, and how long the bar is. */
  exp?: number;
  proexp?: number;
}

/** Most are by type of card first. */
export interface BaguaTables {
  /** How far a card can be strengthened at first, and how much further with each level of all its parts. */
  baguapaiBaseConfig: { initiallevel: number; addlevel: number };
  baguapaiTypeConfig: Table<BaguaTypeRow>;
  baguapaiPartConfig: Table<Table<BaguaPartRow>>;
  /** By level of strengthening. */
  baguapaiLevelupConfig: Table<Table<CostRow & { attrs?: readonly Attribute[] }>>;
  baguapaiAddtionConfig: Table<Table<BaguaStageRow>>;
  baguapaiSkillConfig: Table<Table<BaguaSkillRow>>;
  baguapaiFuyinConfig: Table<Table<BaguaRuneRow>>;
  baguapaiQimenConfig: Table<Table<BaguaGateRow>>;
}

declare module '../../config/tables' {
  interface ConfigTables extends BaguaTables {}
}
