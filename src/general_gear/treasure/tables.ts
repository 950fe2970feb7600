import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';

type Costs = readonly Cost[];

/** By the type of an attribute: what the next quality adds to it. */
type Gains = Table<number>;

/** A treasure whose attributes are fixed, as rewards grant it. */
interface PresetRow {
  atter?: readonly Attribute[];
  baowuskillid?: readonly number[];
  /** Place of its camp among those of its quality, from 1. */
  baowuzyskillid?: number;
}

/** What attributes can be in a tier, from 1 to 5. */
export interface TierRow {
  id: number;
  atter1: readonly { type: number; value: readonly [lowest: number, highest: number] }[];
}

export interface TreasureSkillRow {
  id: number;
  /** 1 to 3. */
  level: number;
  skill: number;
  /** 1 for those that are recommended as a wish. */
  tuijian?: number;
}

export interface TreasureTables {
  baowuBaseConfig: {
    /** Function that opens the treasures. */
    openId: number;
    /** Lesser qualities are not identified. */
    appraisalLimit: number;
    /** By quality: what identifying costs. */
    appraisalCost: Table<Costs>;
    /** From quality 1 on: what the next one costs. */
    promotionCost: readonly Costs[];
    promotionAtter1: Gains;
    promotionAtter2: Gains;
    promotionAtter3: Gains;
    promotionAtter4: Gains;
    /** From quality 1 on: how many passive skills there are. */
    skillNumber: readonly number[];
    /** The two ways to recast. */
    recastCost1: Costs;
    recastCost2: Costs;
    /** So many recasts lead to a lucky one. */
    needRecastValue: number;
  };
  /** By quality: the camps, `probability1`, with their skills. */
  baowuZYSkillConfig: Table<readonly { probability1: number; skill: number }[]>;
  baowuAtterConfig: Table<Table<TierRow>>;
  baowuSkillConfig: Table<TreasureSkillRow>;
  baowuDingConfig: Table<PresetRow>;
}

declare module '../../config/tables' {
  interface ConfigTables extends TreasureTables {}
}
