import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';

type Attributes = readonly Attribute[];

export interface GemLayerRow {
  /** Progress of one step, and of the whole layer. */
  exp: number;
  proexp: number;
  /** For a full measure of progress, for each step, of the layer, and what it adds to the gem's own. */
  attrpower?: Attributes;
  attrpower1?: Attributes;
  attrpower2?: Attributes;
  attrpower3?: Attributes;
}

export interface GeneralSoulRow {
  /** Avatar in battles, and its scale. */
  actionid: number;
  scale: number;
  quality?: number;
  /** What activates it. */
  actreward?: readonly Cost[];
  /** Its tree of talents. */
  Talent?: number;
}

export interface GeneralSoulStarRow {
  id: number;
  skill: number;
  cost?: readonly Cost[];
}

export interface SoulTalentRow {
  id: number;
  type: number;
  /** Talents that lead to it, with the level that they need, and the points that it takes. */
  pretalent?: readonly { id: number; value: number }[];
  prointtalent?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    baoshiBaseConfig: {
      /** Function that opens the generals' gems. */
      openId: number;
      /** By slot: the stars that a general needs for it. */
      NeedStars?: readonly number[];
    };
    /** Gems: `atter1` is their own. */
    baoshiListConfig: Table<{ type: number; quality: number; atter1?: Attributes }>;
    /** By quality, then by level. */
    baoshiLevelUpConfig: Table<Table<{ atter?: Attributes }>>;
    /** By gem, then by layer. */
    baoshiProConfig: Table<Table<GemLayerRow>>;
    /** By quality, then by level of carving; `attrpower` raises what the gem's level gives, in percent. */
    baoshiDiaoZhuoConfig: Table<Table<{ showattr?: Attributes; attrpower?: number }>>;
    /** By gem, then by texture; `attrpower` raises what is the gem's own, in hundredths of a percent. */
    baoshiShenWenConfig: Table<Table<{ atter?: Attributes; attrpower?: Attributes }>>;
    /** By gem, then by star. */
    baoshiStarProConfig: Table<Table<{ attr?: Attributes }>>;
    jianghunListConfig: Table<GeneralSoulRow>;
    /** By soul, then by star. */
    jianghunStarConfig: Table<Table<GeneralSoulStarRow>>;
    /** By level; `awaketalent`: the points for talents that there are then. */
    jianghunLvproConfig: Table<{ cost?: readonly Cost[]; awaketalent?: number }>;
    /** By level of casting. */
    jianghunZhuhunConfig: Table<{ cost?: readonly Cost[] }>;
    jianghunTalentConfig: Table<SoulTalentRow>;
    /** By talent, then by level. */
    jianghunTalenteffectConfig: Table<Table<{ consume?: readonly Cost[] }>>;
    /** By quality of the soul: its stones. */
    jianghunFushiConfig: Table<readonly { cost?: readonly Cost[] }[]>;
    /** By star: how far stones can rise. */
    jianghunBaseConfig: { fushiLimit: readonly number[] };
    /** By slot: the stars that the general on a place of the formation needs to wear a star there. */
    NewStarBaseConfig: { NeedStars: readonly number[] };
    /** Stars by item, then by level: their kind, quality and attributes. */
    NewStarAttrsConfig: Table<Table<{ sort: number; type: number; attars?: Attributes }>>;
    /** By item, then by star: what that adds. */
    NewStarStrengthenConfig: Table<Table<{ attrs?: Attributes; cost?: readonly Cost[] }>>;
  }
}
