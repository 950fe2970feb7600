import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { RewardEntry } from '../../core/helpers/Util';

type Attributes = readonly Attribute[];

/** A step of training: what the next one costs, nothing at the last; and what decomposing the gem returns of it. */
interface Step {
  cost?: readonly RewardEntry[];
  decompose?: readonly RewardEntry[];
}

export interface GemRow {
  /** Generals wear one gem of each type. */
  type: number;
  quality: number;
  maxstar?: number;
  /** What is the gem's own. */
  atter1?: Attributes;
  decompose?: readonly RewardEntry[];
}

export interface GemLevelRow extends Step {
  atter?: Attributes;
}

export interface GemLayerRow extends Step {
  /** Progress of one advance, and of the whole layer. */
  exp: number;
  proexp: number;
  /** For a full measure of progress, for each advance, of the layer, and what it adds to the gem's own. */
  attrpower?: Attributes;
  attrpower1?: Attributes;
  attrpower2?: Attributes;
  attrpower3?: Attributes;
}

export interface GemCarvingRow extends Step {
  /** How far each attribute can be carved, by its type. */
  attr?: Readonly<Record<number, number>>;
  showattr?: Attributes;
  /** Raises what the gem's level gives, in percent. */
  attrpower?: number;
}

export interface GemTextureRow extends Step {
  atter?: Attributes;
  /** Raises what is the gem's own, in hundredths of a percent. */
  attrpower?: Attributes;
}

export interface GemStarRow {
  attr?: Attributes;
  decompose?: readonly RewardEntry[];
}

/** What gems are and how they grow. */
export interface GemTables {
  baoshiListConfig: Table<GemRow>;
  /** By quality, then by level. */
  baoshiLevelUpConfig: Table<Table<GemLevelRow>>;
  /** By gem, then by layer. */
  baoshiProConfig: Table<Table<GemLayerRow>>;
  /** By quality, then by level of carving. */
  baoshiDiaoZhuoConfig: Table<Table<GemCarvingRow>>;
  /** By gem, then by texture. */
  baoshiShenWenConfig: Table<Table<GemTextureRow>>;
  /** By gem, then by star. */
  baoshiStarProConfig: Table<Table<GemStarRow>>;
}

declare module '../../config/tables' {
  interface ConfigTables extends GemTables {
    baoshiBaseConfig: {
      /** Function that opens the generals' gems. */
      openId: number;
      /** By slot: the stars that a general needs for it. */
      NeedStars?: readonly number[];
      /** Lesser gems gain no stars. */
      NeedQuality?: number;
    };
  }
}
