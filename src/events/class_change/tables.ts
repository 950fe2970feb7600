import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';

/** Names of pictures, but for what says otherwise. */
export interface ProfessionRow {
  id: number;
  /** Its name; the ground of its row in the pool; its place in the selector. */
  namepic: string;
  namepic1: string;
  namepic2: string;
  icon: string;
  /** A text. */
  speciality: string;
  /** Stars for defence, attack and support. */
  star: readonly number[];
  /** Skills that are shown before the player has the profession. */
  skill: readonly number[];
  /**
   * Pictures of the button that leads there: on the role's page for the chosen profession, and on the main screen
   * during its training.
   */
  rukou: string;
  rukou2?: string;
  /** The picture of the notice. */
  rukou3?: string;
  rukou4?: string;
  pic?: string;
}

export interface ProfessionLevelRow {
  level: number;
  attrs: readonly Attribute[];
  growskill1: readonly number[];
  /** Of each of these skills; 0 before it awakes. */
  skillLevel: readonly number[];
}

export interface TrainingTaskRow {
  day: number;
  missionid: number;
  activeid: number;
  /** With %s for the target. */
  missiondesc: string;
  condition: { type: number; value: number };
  reward: readonly Cost[];
  /** Where it is done. */
  jumpid?: number;
}

/** A level of a talent. */
export interface TalentRow {
  id: number;
  /** The profession. */
  type: number;
  /** Its slot in the tree, from 1. */
  position: number;
  skillid: number;
  name: string;
  icon: string;
  /** The picture is a skill's. */
  iconType: number;
  /** Talent points for one step. */
  costitem: number;
  attrs?: readonly Attribute[];
  desc?: string;
  /** What must be learnt before. */
  preskill: readonly (readonly [talent: number, level: number])[];
}

export interface ProfessionBase {
  /** Picture of the button while no profession is chosen. */
  rukou: string;
  /** The function that shows the way to the tasks. */
  open?: number;
  /** What the pill costs that ends a training. */
  yanxiu: readonly Cost[];
  /** For each training: the day of the server, and the level that some profession must have. */
  awakenCondition: readonly { day: number; level: number }[];
  expIcon: string;
  /** How often experience can be bought in a day, by level of nobility. */
  buyNumber: readonly number[];
  /** In ingots, by how often it was bought. */
  expCost: readonly number[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    zzBaseConfig: ProfessionBase;
    /** By profession. */
    zzBiographyConfig: Table<ProfessionRow>;
    /** By level of a profession: what the next one takes, and what a purchase brings while it is the highest. */
    zyExpConfig: Table<{ exp?: number; buyExp?: number }>;
    /** By profession, a row for each level from 1. */
    zyRoleConfig: Table<readonly ProfessionLevelRow[]>;
    /** By round: the tasks of each day. */
    xiulianConfig: Table<readonly (readonly TrainingTaskRow[])[]>;
    /** By profession and talent, a row for each level from 1. */
    zhuanzhitalentskillConfig: Table<Table<readonly TalentRow[]>>;
  }
}
