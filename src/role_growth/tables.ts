import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';

/** What every skin of a growth system says of itself. */
export interface SkinRow {
  name?: string;
  quality?: number;
  /** Picture of the head. */
  icon?: string;
  /** 1 for what the player activates by itself; the others come with the stages of the system. */
  mode?: number;
  /** The same, in the tables of guards and halos. */
  module?: number;
  /** What activates it. */
  itemid?: Cost[];
  /** The same, in the tables of rides and formations. */
  activation?: Cost[];
  attrpower?: Attribute[];
  /** What it gives to others; field 1 are the generals. Rises with the stars. */
  addition?: (Attribute & { field: number })[];
  /** What the skin adds; numbers in square brackets rise with its stars. */
  additionDesc?: string;
}

export interface SkinStarRow {
  /** Of the next star. */
  cost?: Cost[];
  /** What the star adds to the skin's own attributes. */
  attrpowers?: Attribute[];
  /** The same, in the table of fashions. */
  attrs?: Attribute[];
}

/** By skin, then by star. */
export type SkinStars = Table<Table<SkinStarRow>>;

/** What a step costs; the last row has none. */
export interface StepRow {
  cost?: readonly Cost[];
}

/** What a growth system says of itself. */
export interface GrowthBaseRow {
  /** The skills by slot, under one of two names, and the stages that open them. */
  skilllist?: readonly number[];
  skillid?: readonly number[];
  openskilllv?: readonly number[];
  /** The elixir, and how many of it can be used. */
  attreitemid?: number;
  useupperlimit?: number;
}

/** A pill that raises a growth system by a stage. */
export interface PillRow {
  id: number;
  /** 1 mounts, 2 guards, 3 halos, 4 god soldiers, 5 formations. */
  type: number;
}

export interface RideSkinRow extends SkinRow {
  /** Avatar of the ride. */
  mountsmod: number;
}

export interface WeaponGodSkinRow extends SkinRow {
  pid: string;
}

/** Guards and halos. */
export interface EffectSkinRow extends SkinRow {
  /** Of a halo: its own id. */
  skinid?: number;
  /** Name of the clip. */
  pid?: string;
  /** 1: one part above the figure, one beneath. */
  combination?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    RideBasicsConfig: Table<RideSkinRow>;
    WeaponGodSkinConfig: Table<WeaponGodSkinRow>;
    GuardSkinConfig: Table<EffectSkinRow>;
    HaloSkinConfig: Table<EffectSkinRow>;
    /** Formations. */
    ArrayBasicsConfig: Table<SkinRow & { pid?: string; scene?: string[] }>;
    /** By item: the equipment of formations. */
    ArrayConfig: Table<{ heroattrs?: Attribute[] }>;
    RideSkinLevelConfig: SkinStars;
    WeaponGodSkinLevelConfig: SkinStars;
    GuardSkinLevelConfig: SkinStars;
    HaloSkinLevelConfig: SkinStars;
    ArrayLevelConfig: SkinStars;
    /** The item whose picture stands for the whole system. */
    GuardBaseConfig: GrowthBaseRow & { headid: number };
    /** Halos tell the last stage, and the last level of their skills. */
    HaloBaseConfig: GrowthBaseRow & { headid: number; maxlevel?: number; maxskill?: number };
    WeaponGodBaseConfig: GrowthBaseRow & { headid: number };
    RideBaseConfig: GrowthBaseRow;
    /** Formations. */
    ArrayBaseConfig: GrowthBaseRow;
    /** By stage. */
    RideLvproConfig: Table<StepRow>;
    HaloAttrsConfig: Table<StepRow>;
    GuardAttrsConfig: Table<StepRow>;
    WeaponGodProgressConfig: Table<StepRow>;
    ArrayLvproConfig: Table<StepRow>;
    /** By skill, then by level from 1. */
    RideSkillConfig: Table<readonly StepRow[]>;
    HaloSkillConfig: Table<readonly StepRow[]>;
    GuardSkillConfig: Table<readonly StepRow[]>;
    WeaponGodSkillConfig: Table<readonly StepRow[]>;
    ArraySkillConfig: Table<readonly StepRow[]>;
    /** Holy swords: by level, by sword and grade, and by level of infusing; `dnengjie` is the step within its tier. */
    dunshuLvproConfig: Table<StepRow>;
    dunshuProConfig: Table<Table<StepRow>>;
    dunshuZhulingConfig: Table<StepRow & { dnengjie?: number }>;
    /** `iconShow`: the function that shows the next sword on the field. */
    dunshuBaseConfig: { iconShow?: number };
    dunshuTaskConfig: Table<{ condition: { value: number } }>;
    /** Books: strengthening by quality and level, refining and infusing by book and level. */
    newdunshuLvupConfig: Table<Table<StepRow>>;
    newdunshuLvproConfig: Table<Table<StepRow>>;
    newdunshuZhulingConfig: Table<Table<StepRow>>;
    /** By item. */
    ChosendanConfig: Table<PillRow>;
  }
}
