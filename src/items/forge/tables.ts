import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';

export interface ForgeMasterRow {
  level: number;
  attrs: Attribute[];
}

/** Of several costs the first counts. */
export interface ForgeCostRow {
  level: number;
  cost: Cost | readonly Cost[];
}

/** So many of one item make another. */
export interface RecipeRow {
  /** Its own key, which the server is told. */
  type2: number;
  /** 1 for gems. */
  kind?: number;
  consumption: { id: number; count: number };
  synthesis: Cost;
}

/** Recipes that are listed together. */
export interface RecipeCategoryRow {
  name: string;
  type2: number;
  type3: number;
  list: readonly number[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** By stage: what the whole body adds once every slot has reached the level. */
    EnhanceSuitConfig: Table<ForgeMasterRow>;
    RefineSuitConfig: Table<ForgeMasterRow>;
    GemSuitConfig: Table<ForgeMasterRow>;
    /** What a slot costs to reach a level. */
    EnhanceCostConfig: Table<ForgeCostRow>;
    RefineCostConfig: Table<ForgeCostRow>;
    /** By item id. */
    GemConfig: Table<{ level: number; attrs: Attribute[] }>;
    SynthesisConfig: Table<RecipeRow>;
    /** By kind of composing, then the `type2` and the `type3` of a category, each less 1. */
    SynthesisListConfig: Table<Table<Table<RecipeCategoryRow>>>;
    /** Among others "Deplete" and a quality: the copper that it takes to merge general equipment of that quality. */
    SpecialConfig: Table<{ count: number }>;
  }
}
