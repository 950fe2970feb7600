import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';

/** A kind of general. */
export interface PetBiographyRow {
  name?: string;
  /** Picture of the head. */
  icon?: string;
  /** Its picture in the handbook. */
  tjicon?: string;
  actionid: number;
  /** Pixels a second; 0 leaves it open. */
  ms: number;
  skill: number[];
  attack: number[];
  atttype?: number;
  quality?: number;
  /** Raises its place in lists. */
  sortid?: number;
  /** Set when the handbook lists it. */
  show?: number;
  /** What the first one of its kind brings. */
  reward?: readonly Cost[];
}

/** What else a general of a kind must give up to gain a star: so many others of exactly that star. */
export interface StarMaterial {
  /** 0: of any camp, else of the same. */
  type: number;
  /** Their star. */
  id: number;
  count: number;
}

export interface HandBookStarRow {
  /** Generals of the same kind, and of any. Without either it cannot rise further. */
  consumption?: readonly StarMaterial[];
  range?: readonly StarMaterial[];
  starcost?: readonly Cost[];
}

export interface PetSkinRow {
  /** Avatar. */
  pid: number;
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
}

/** A line-up that is worth a reward once the player had all its generals. */
export interface PetRecommendationRow {
  id: number;
  /** Kinds of generals. */
  team: readonly number[];
  /** Camp whose trait is rewarded, too. */
  zhenying?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    /** By quality: what the magic crystal of a general costs. */
    PetCrystalConfig: Table<{ cost?: readonly Cost[] }>;
    PetRecommendationConfig: Table<PetRecommendationRow>;
    PetCombinationConfig: Table<PetCombinationRow>;
    /** By the skill that two use together: what it becomes as it grows. */
    PetCombinationUpgradeConfig: Table<readonly { level: number; skills?: readonly number[] }[]>;
    petbaseConfig: {
      /** Level from which on the bonus of a line-up is shown in battles. */
      zhenrongShow?: number;
      /** A skill to be tried, and the general who brings it. */
      hejiSkill?: number;
      hejiWujiang?: number;
      /** Function that opens the record of famous generals. */
      mjopen?: number;
      /** Functions that open places: 1 to 5 of the battle line, 6 to 10 of the assistants. */
      [position: `position${number}`]: number | undefined;
      /** Marks of the camps' traits. */
      campIcon1?: string;
      campIcon2?: string;
      campIcon3?: string;
      campIcon4?: string;
      campIcon5?: string;
    };
    petBiographyConfig: Table<PetBiographyRow>;
    /** By kind, then by star. */
    HandBookStarConfig: Table<Table<HandBookStarRow>>;
    PetSkinConfig: Table<PetSkinRow>;
    weaponShowConfig: Table<WeaponShowRow[]>;
  }
}
