import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';

/** What the skins of all growth systems have in common. */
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
  /** Rises with the stars. */
  addition?: Addition[];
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

/** A level of a holy sword: what it gives, what each step within it adds, and how long its bar is. */
export interface SwordRow extends StepRow {
  upnum?: number;
  exp?: number;
  proexp?: number;
  attrpower1?: readonly Attribute[];
  attrpower2?: readonly Attribute[];
  /** Markup: the skill of a grade. */
  skillDesc?: string;
}

/** `dnengjie`: the step within its tier; `atter1`: by how many percent infusing has grown. */
export interface SwordInjectRow extends StepRow {
  atter?: readonly Attribute[];
  atter1?: number;
  dnengjie?: number;
}

/** Something that the player does for a holy sword; `gainWay` is the go-to id of where he does it. */
export interface SwordTaskRow {
  des?: string;
  condition: { type?: number; value: number };
  reward?: readonly Cost[];
  gainWay?: number;
}

/** What something gives to others; field 1 are the generals. */
export type Addition = Attribute & { field: number };

/** A stage of a growth system. Steps fill it, and each of them costs the same. */
export interface StageRow extends StepRow {
  /** Its number, as texts name it. */
  level?: number;
  upnum?: number;
  /** What a step is worth on the bar, and how long the bar is; without that as long as all steps. */
  exp?: number;
  proexp?: number;
  /** What the stage gives: of rides and formations, of guards and halos, of god soldiers. */
  attrpower2?: readonly Attribute[];
  attrpowers?: readonly Attribute[];
  attrpowere?: readonly Attribute[];
  /** What each step within it adds: of rides and formations, and of all others. */
  attrpower1?: readonly Attribute[];
  attrpower?: readonly Attribute[];
  addition?: readonly Addition[];
  /** Markup: what its soul does. */
  additionDesc?: string;
  /** What the player looks like in this stage; guards say it in the second one. */
  skinid?: number;
  pid?: number;
  /** Only god soldiers have a name for it; the others have that of their looks. */
  name?: string;
}

/** A level of a skill, with what the next one costs. */
export interface GrowthSkillRow extends StepRow {
  attrpower?: readonly Attribute[];
  skillname?: string;
  skillitem?: string;
}

/** Settings of a growth system. Lists go by slot. */
export interface GrowthBaseRow {
  /** The skills, under one of two names, and the stages that open them. */
  skilllist?: readonly number[];
  skillid?: readonly number[];
  openskilllv?: readonly number[];
  /** Names and pictures of the skills of guards and halos; those of the others stand with their levels. */
  skillname?: readonly string[];
  haloname?: readonly string[];
  skillicon?: readonly string[];
  haloicon?: readonly string[];
  /** Pictures where no equipment is worn. */
  equip?: readonly string[];
  /** The elixir, what one of it gives, and how many of it can be used. */
  attreitemid?: number;
  attredata?: readonly Attribute[];
  useupperlimit?: number;
}

/** A pill that raises a growth system by a stage. */
export interface PillRow {
  id: number;
  /** 1 mounts, 2 guards, 3 halos, 4 god soldiers, 5 formations. */
  type: number;
  /** The stage for which it was made. */
  level?: number;
  /** What it gives in its place to a player who is beyond that stage. */
  value?: readonly Cost[];
  /** What the player is asked before that stage, in it and after it. */
  tips1?: string;
  tips2?: string;
  tips3?: string;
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
    /** Rides have a handbook, too. */
    RideBaseConfig: GrowthBaseRow & { levelmax?: number; bookid?: readonly number[] };
    /** Formations. */
    ArrayBaseConfig: GrowthBaseRow;
    /** By stage. */
    RideLvproConfig: Table<StageRow>;
    HaloAttrsConfig: Table<StageRow>;
    GuardAttrsConfig: Table<StageRow>;
    WeaponGodProgressConfig: Table<StageRow>;
    ArrayLvproConfig: Table<StageRow>;
    /** By skill, then by level from 1. */
    RideSkillConfig: Table<readonly GrowthSkillRow[]>;
    HaloSkillConfig: Table<readonly GrowthSkillRow[]>;
    GuardSkillConfig: Table<readonly GrowthSkillRow[]>;
    WeaponGodSkillConfig: Table<readonly GrowthSkillRow[]>;
    ArraySkillConfig: Table<readonly GrowthSkillRow[]>;
    /** Holy swords: by level, by sword and grade, and by level of infusing. */
    dunshuLvproConfig: Table<SwordRow>;
    dunshuProConfig: Table<Table<SwordRow>>;
    dunshuZhulingConfig: Table<SwordInjectRow>;
    /** `iconShow`: the function that shows the next sword on the field. */
    dunshuBaseConfig: { iconShow?: number };
    dunshuTaskConfig: Table<SwordTaskRow>;
    /** By item. */
    ChosendanConfig: Table<PillRow>;
  }
}
