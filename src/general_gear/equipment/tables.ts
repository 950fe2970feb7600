import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';

type Attributes = readonly Attribute[];
type Costs = readonly Cost[];

/** A piece of equipment that generals wear. */
export interface HeroEquipRow {
  heroattrs?: Attribute[];
  /** 0 for none. */
  suitid?: number;
  /** By which pieces are ranked. */
  Qualification: number;
  /** 1: several of them make a better one. */
  compose?: number;
  /** What its rebirth returns beside what was spent on it. */
  reborn?: Costs;
  /** Its large picture. */
  model?: string;
  dec?: string;
}

export interface SuitRow {
  name: string;
  /** Pieces that it takes. */
  activation: number;
  Attributes: Attribute[];
  /** What it adds to the power beside its attributes. */
  power?: number;
}

/** A level, and what the next one costs: nothing at the last. */
export interface StrengthenRow {
  strengthenpro?: Attributes;
  strengthencost?: Costs;
}

/** A level that takes several steps. */
export interface ProgressRow {
  refinepro?: Attributes;
  /** Of one step. */
  refinecost?: Costs;
  /** The progress that leads to the next level, and that of one step. */
  starexp: number;
  singleclick: number;
}

export interface RefineRow extends ProgressRow {
  refinelevel: number;
}

/** What the equipment of generals is and how it grows. */
export interface EquipmentTables {
  /** By item. */
  heroConfig: Table<HeroEquipRow>;
  /** By suit: its pieces by their slots. */
  heroeSuitConfig: Table<{ Partid: readonly number[] }>;
  /** By suit, then by the number of its pieces that are worn. */
  heroSuitConfig: Table<Table<SuitRow>>;
  /** By slot, then by level. */
  herostrengthenConfig: Table<Table<StrengthenRow>>;
  /** By item, then by stage of awakening. Pieces without rows cannot be awakened. */
  herostrengShengjieConfig: Table<Table<StrengthenRow>>;
  /** By slot; the first level is 1. */
  heroequiprefineConfig: Table<readonly RefineRow[]>;
  /** By item, then by star. Pieces without rows have no stars. */
  heroequipstarConfig: Table<Table<ProgressRow>>;
}

declare module '../../config/tables' {
  interface ConfigTables extends EquipmentTables {
    workoutBaseConfig: {
      /** What the camp of a piece adds to its own attributes, in percent. */
      zhenyingAtter: number;
      /** What another camp costs. */
      zhenyingCost: Costs;
      /** Of a rebirth, in ingots. */
      berborn: number;
    };
    /** By item: skills of gilded pieces, and the stage that brings them. */
    TreasureEquipGildSkillConfig: Table<Table<{ rank: number; skinname: string; describe: string }>>;
  }
}
