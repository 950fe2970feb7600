import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';

/** A level that several steps fill: each adds `exp`, and `proexp` completes it. The last one has no cost. */
export interface DeityStepRow {
  exp: number;
  proexp?: number;
  cost?: readonly Cost[];
  attrpower?: readonly Attribute[];
  /** What each step within the level adds. */
  attrpower1?: readonly Attribute[];
}

export interface DeitySoulRow extends DeityStepRow {
  level: number;
  /** Rich text: what the level unlocks. */
  desc?: string;
}

declare module '../../config/tables' {
  interface ConfigTables {
    DeityBaseConfig: {
      /** Two ways to pay for a refining. */
      pcost: Cost;
      gcost: Cost;
      /** The numbers of infusions from which on each of the texts in `des` applies. */
      value: readonly number[];
      des: readonly string[];
    };
    /** The first piece of each slot. */
    DeityComposeConfig: Table<{ id: number; cost?: readonly Cost[] }>;
    /** By piece: the next one, which the last lacks. */
    DeityAwakeConfig: Table<{ attrpower?: number; cost?: readonly Cost[] }>;
    /** By slot, then by stage. */
    DeitySpiritConfig: Table<Table<DeityStepRow>>;
    /** By slot, then by level. */
    DeityBHunConfig: Table<Table<DeitySoulRow>>;
    /** By level of the suit. */
    DeitySuitcostConfig: Table<{ cost?: readonly Cost[] }>;
    /** By number of pieces: what so many of a level add. */
    DeitySuitproConfig: Table<readonly { level: number; property: readonly Attribute[] }[]>;
    /** By piece: how far refining can go. */
    DeityCXConfig: Table<{ attrmax?: readonly Attribute[] }>;
    /** What the stages of all slots together have reached. */
    DeityResonateConfig: Table<{ level: number }>;
    /** What so many worn pieces activate. */
    DeityActConfig: Table<{ level: number; attrpower: readonly Attribute[] }>;
  }
}
