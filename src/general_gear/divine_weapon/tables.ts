import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';

type Costs = readonly Cost[];
type List = readonly Attribute[];

/** A level of practice. Each step towards the next one adds `exp`, until `proexp` is reached. */
export interface PracticeRow {
  /** Of a step; the last level has none. */
  cost?: Costs;
  exp: number;
  proexp: number;
  /** What the level gives, and each step within it. */
  attrpower2: List;
  attrpower1: List;
}

export interface StrengthenCostRow {
  cost?: Costs;
  /** The level of practice that this takes. */
  needxilian: number;
}

/** A step within a star. From the last one the weapon breaks through to the next star. */
export interface StarRow {
  star: number;
  level: number;
  cost?: Costs;
  /** The skill of a weapon that stands here. */
  skill: number;
  /** What the step gives once it is done; the first row also has what the star itself gives. */
  attr1?: List;
  starAttr?: List;
}

/** A grade of material at a level of forging. Each piece of it adds `exp`, until `proexp` is reached. */
export interface ForgeRow {
  /** 1 to 3. */
  type: number;
  cost?: Costs;
  exp: number;
  proexp: number;
  /** What the level gives, and each piece of the material. */
  attr2: List;
  attr1: List;
}

export interface AptitudeRow {
  /** By the type of an attribute: the highest value at this level of practice. */
  growMax: Table<number>;
  /** Only in the first row: how much a point of each aptitude is worth. */
  byattrs?: List;
}

/** All by the quality of the general first. */
export interface WeaponTables {
  /** By level of practice. */
  generalWeaponListConfig: Table<Table<PracticeRow>>;
  weaponGrowConfig: Table<Table<AptitudeRow>>;
  /** What strengthening an element costs, by its level. */
  weaponProCostConfig: Table<Table<StrengthenCostRow>>;
  /** What it gives, by element, from 0, and level. */
  weaponProConfig: Table<readonly Table<{ attr: List }>[]>;
  /** By star, then by step. */
  weaponStarConfig: Table<Table<Table<StarRow>>>;
  /** By level, then for each of the three grades of material. */
  weaponShenduanConfig: Table<Table<readonly ForgeRow[]>>;
  /** What it costs to look for other aptitudes. */
  growValueConfig: Table<{ cost?: Costs }>;
}

declare module '../../config/tables' {
  interface ConfigTables extends WeaponTables {
    generalWeaponBaseConfig: {
      /** Function that opens the divine weapons. */
      openId: number;
      /** The level of practice that opens the aptitudes. */
      growOpen: number;
      /** The types of the aptitudes, in their order. */
      growMin: readonly { type: number }[];
    };
  }
}
