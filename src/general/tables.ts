import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';

type Attributes = readonly Attribute[];
type Costs = readonly Cost[];
/** An attribute that also raises the role when `field` is 1. */
export type BonusAttribute = Attribute & { readonly field?: number };

/** A kind of general. */
export interface PetBiographyRow {
  name?: string;
  /** Picture of the head. */
  icon?: string;
  /** Its picture in the handbook. */
  tjicon?: string;
  /** A drawing of him as a whole. */
  draw?: string;
  actionid: number;
  /** Pixels a second; 0 leaves it open. */
  ms: number;
  skill: number[];
  attack: number[];
  /** The camp: 1 Shu, 2 Wu, 3 Wei, 4 free lords, 5 gods. */
  atttype?: number;
  /** From 1 to 7. */
  quality?: number;
  /** Raises its place in lists. */
  sortid?: number;
  /** Set when the handbook lists it. */
  show?: number;
  /** What the first one of its kind brings. */
  reward?: Costs;
  /** The item that becomes such a general. */
  material?: number;
  /** Badge of aptitude. */
  tab?: string;
  /** First day of the server on which there are such generals. */
  openday?: number;
}

/** What else a general of a kind must give up to gain a star: so many others of exactly that star. */
export interface StarMaterial {
  /** 0: of any camp, else of the same. */
  type: number;
  /** Their star. */
  id: number;
  count: number;
}

/** A general of a kind at a star. */
export interface HandBookStarRow {
  /** No higher level with these stars. */
  levelmax?: number;
  attristage?: Attributes;
  /** Generals of the same kind, and of any. Without either it cannot rise further. */
  consumption?: readonly StarMaterial[];
  range?: readonly StarMaterial[];
  starcost?: Costs;
  /** What dismissing gives; without it he cannot be dismissed. */
  decompose?: Costs;
  /** What a rebirth costs, and what it gives back for the stars. */
  reborncost?: Costs;
  reborn?: Costs;
  /** Look of the weapon. */
  weapon?: number;
}

/** What a level gives, and what the next one costs: always two kinds of goods, in the same order. */
export interface PetLevelRow {
  attr?: Attributes;
  cost?: Costs;
}

/** A stage of advancing. */
export interface PetStageRow {
  /** Its number. */
  class?: number;
  /** At this level the next stage is due. */
  levelmax?: number;
  stageitem?: Costs;
  upgradepower?: Attributes;
  /** A talent that stays for good. */
  unlocktalent?: Attributes;
  talentname?: string;
  talentdes?: string;
  /** Levels of the five skills. */
  skillLv?: readonly number[];
}

/** A level of a general's skills: by the skill's index its power, and the numbers and texts that describe it. */
export interface PetSkillRow {
  growpower?: readonly number[];
  growhurt?: readonly (readonly number[])[];
  skill2des?: string;
  skill3des?: string;
  skill4des?: string;
  skill5des?: string;
  skill6des?: string;
}

export interface PotentialRow {
  level?: number;
  /** What the next level costs. */
  itemid?: Costs;
  attr?: Attributes;
}

export interface PetSkinRow {
  /** Avatar. */
  pid: number;
  attrpower?: Attributes;
}

/** How the light of a weapon grows; the rows rise by `needLevel`. */
export interface WeaponShowRow {
  needLevel: number;
  light: string;
}

/** Generals who can use a skill together. */
export interface PetCombinationRow {
  id: number;
  /** The kinds of the generals. */
  Combination: readonly number[];
  /** The first is the one that they use together. */
  skill?: readonly number[];
  /** Plate with the name of the combination. */
  icon?: string;
  /** Camp whose trait the skill has; 0 for none. */
  character?: number;
  quality?: number;
  sortid?: number;
  /** What awakening the skill gives. */
  attr?: Attributes;
  /** By effect: the star of the generals from which on it works, and how it is shown. */
  effectOpen?: readonly number[];
  effectIcon?: readonly string[];
  effecName?: readonly string[];
  effecDesc?: readonly string[];
}

/** A level of a skill that two generals use together. */
export interface CombinationLevelRow {
  level: number;
  skills?: readonly number[];
  /** Stars that both generals need. */
  star?: number;
  name?: string;
  txt?: string;
  txt1?: string;
  parameter?: { a: number; b: number };
  segment?: number;
}

/** A line-up that is worth a reward once the player had all its generals. */
export interface PetRecommendationRow {
  id: number;
  /** Kinds of generals. */
  team: readonly number[];
  /** Camp whose trait is rewarded, too. */
  zhenying?: number;
  /** Picture of its name. */
  teamname?: string;
  reward?: Costs;
  /** For the trait of the camp. */
  campreward?: Costs;
}

/** Generals who strengthen each other by their stars. */
export interface PetRelationRow {
  id: number;
  /** Their kinds. */
  team?: readonly number[];
  /** The highest stars that count, for the bonus of two and for that of all. */
  maxlevel?: readonly number[];
  /** Pictures: of its name, and of its members. */
  name?: string;
  pic?: string;
}

export interface YokeStepRow {
  star?: number;
  attr?: readonly BonusAttribute[];
  attrDesc?: string;
}

/** What breaking a limit adds to a skill. */
export interface LimitBreachRow {
  /** 1 by stars, 2 by treasures. */
  type?: number;
  /** Stars of the general, or quality of his treasure. */
  star: number;
  desc?: string;
  icon?: string;
  name?: string;
}

declare module '../config/tables' {
  interface ConfigTables {
    petBiographyConfig: Table<PetBiographyRow>;
    /** By kind, then by star. */
    HandBookStarConfig: Table<Table<HandBookStarRow>>;
    /** By quality; the first row is level 1. */
    petLvproConfig: Table<readonly PetLevelRow[]>;
    /** By quality, then by stage. */
    HandBookEvolutionConfig: Table<Table<PetStageRow>>;
    /** By kind; the first row is level 1. */
    skillHurtEvolutionConfig: Table<readonly PetSkillRow[]>;
    /** By quality, then by level of potential. */
    PotentialConfig: Table<Table<PotentialRow>>;
    /** By quality: what the magic crystal of a general costs and gives; `atter1` is in percent. */
    PetCrystalConfig: Table<{ cost?: Costs; atter?: Attributes; atter1?: number }>;
    PetRecommendationConfig: Table<PetRecommendationRow>;
    PetCombinationConfig: Table<PetCombinationRow>;
    /** By the skill that two use together: what it becomes as it grows. */
    PetCombinationUpgradeConfig: Table<readonly CombinationLevelRow[]>;
    petRelationConfig: Table<PetRelationRow>;
    /** By group of generals, then 0 for the bonus of two and 1 for that of all, then by star. */
    petRelationAttrConfig: Table<Table<Table<YokeStepRow>>>;
    /** By kind, then 0 for what stars do and 1 for what treasures do. */
    petjiexianConfig: Table<Table<Table<LimitBreachRow>>>;
    petbaseConfig: {
      /** Level from which on the bonus of a line-up is shown in battles. */
      zhenrongShow?: number;
      /** A skill to be tried, and the general who brings it. */
      hejiSkill?: number;
      hejiWujiang?: number;
      /** By slot for skills of two: the player's level that opens it. */
      unlocklv?: readonly number[];
      /** Function that opens the record of famous generals. */
      mjopen?: number;
      /** Functions that open places: 1 to 5 of the battle line, 6 to 10 of the assistants. */
      [position: `position${number}`]: number | undefined;
      /** Attributes that the camps of a line-up give, by the bonus from 1 to 9. */
      [lineup: `lineup${number}`]: readonly BonusAttribute[] | undefined;
      /** Traits of the camps: their marks, names and descriptions. */
      [campIcon: `campIcon${number}`]: string | undefined;
      [campName: `campName${number}`]: string | undefined;
      [campDes: `campDes${number}`]: string | undefined;
      /** Frames in the handbook: by quality of a kind, for each of some stars. */
      [quality: `quality${number}`]: readonly { star: readonly number[]; Icon: string }[] | undefined;
      /** Marks of camps for generals with a magic crystal. */
      mark?: readonly (readonly [camp: number, icons: readonly string[]])[];
      /** By skill: the stage that opens it. */
      skillopen?: readonly number[];
      /** Set when there are magic crystals. */
      mojingOpen?: number;
      /** Refining a skin has failed. */
      failtips?: string;
      /** Camps whose generals can be changed into others, and the cost; 1 hides it. */
      transformZhenying?: readonly number[];
      transformcost?: Costs;
      transformhide?: number;
      tips6?: string;
      reborncost2?: Costs;
      /** Starting anew from the first level. */
      wujiangReset?: Costs;
      /** Room for so many more generals, and its price. */
      rowSize?: number;
      costSize?: Costs;
      /** Lesser kinds gain no stars. */
      starLImit?: number;
    };
    PetSkinConfig: Table<PetSkinRow>;
    /** By skin, then by its refinement. */
    PetSkinRefineConfig: Table<Table<{ effectid?: number }>>;
    weaponShowConfig: Table<WeaponShowRow[]>;
  }
}
