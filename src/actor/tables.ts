import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';
import type { RewardEntry } from '../core/helpers/Util';
import type { SkinStars } from '../role_growth/tables';

/** The player's figure, by sex. */
export interface PlayerBiographyRow {
  /** Avatar of the figure as it stands in windows. */
  stanceactionid: number;
  /** Avatar that can be ridden with. */
  actionid: number;
  /** Ride of whoever has none of his own. */
  ride?: number;
  /** Pixels a second; 0 leaves it to the attributes. */
  ms: number;
  attrs?: Attribute[];
  /** Picture of the head. */
  icon?: string;
  /** Chooses the costs and the growth of its skills. */
  quality: number;
  /** The skills that together are the normal attack. */
  attack: number[];
  skill: number[];
  /** For each of `skill`: the level that opens it, and a factor of its numbers. */
  openlevel: number[];
  segment?: number[];
  /** Growth of damage by level: the normal attack first, then each of `skill`. */
  growhurt: number[];
  /** Of the normal attack. */
  skill1icon: string;
  /** Descriptions in which "a" and "b" stand for numbers: the normal attack first, then each of `skill`. */
  [description: `skill${number}des`]: string | undefined;
}

export interface FashionSkinRow {
  sex: number;
  name?: string;
  quality?: number;
  /** Picture of the head. */
  icon?: string;
  /** Avatar. */
  pid: number;
  /** What activates it. */
  itemid?: Cost[];
  attrpower?: Attribute[];
}

export interface TitleRow {
  skinid: number;
  name: string;
  /** 1 for titles that the window lists. */
  show?: number;
  /** The group in which it stands, from 1. */
  type?: number;
  /** A picture, or a clip where `dynamic` is 1. */
  icon: string;
  dynamic?: number;
  scale?: number;
  /** What activates it. */
  itemid?: { id: number; count: number };
  attrpower?: Attribute[];
  /** Seconds from its activation; without them it stays. */
  time?: number;
  /** Which growth system it strengthens, by how many ten-thousandths, and how the window says so. */
  persanttype?: number;
  attrpowerpersant?: Attribute[];
  persantdec?: string;
}

/** A piece of the equipment exchange. */
export interface EquipStoreRow {
  index: number;
  id: number;
  currency: { id: number; count: number };
  tabnum: number;
}

/** An official rank: what it gives, and what the next one takes. */
export interface OfficialRow {
  id: number;
  attrpower?: Attribute[];
  /** Activity points. */
  needactive?: number;
  cost?: readonly Cost[];
  /** Pictures of its emblem and its title, and the title as text. */
  show?: string;
  name?: string;
  gzname?: string;
  /** The salary of each day, and what comes once with the rank. */
  reward?: readonly RewardEntry[];
  firstreward?: readonly RewardEntry[];
  /** A picture beside that. */
  tag?: string;
}

declare module '../config/tables' {
  interface ConfigTables {
    playerBiographyConfig: Table<PlayerBiographyRow>;
    /** By quality, then by level, from 1 at the index 0. */
    playerSkillsupdate: Table<readonly { exp: Omit<Cost, 'type'>; damage: number }[]>;
    /** By fashion, then by sex. */
    FashionSkinConfig: Table<Table<FashionSkinRow>>;
    FashionSkinprogressConfig: SkinStars;
    TitleConf: Table<TitleRow>;
    /** By official rank. */
    officialProConfig: Table<OfficialRow>;
    /** By level: the experience that the next one takes. */
    ExpConfig: Table<{ exp: number }>;
    RoleBaseConfig: {
      /** From this level on, the player raises the level by hand. */
      automaxlevel: number;
      /** A new name, from the second one on. */
      changenamecost: Omit<Cost, 'type'>;
    };
    ZhuangBeiStore: Table<EquipStoreRow>;
  }
}
