import type { Table } from '../../../config/tables';
import type { Cost } from '../../../core/checks/Checker';

/** What is sold for money: its price in yuan, and its number at the cashier's. */
interface Paid {
  recharge: number;
  rechargeid: number;
  reward: readonly Cost[];
}

/** An offer that comes with what the player has reached. */
export interface ConditionGiftRow extends Omit<Paid, 'recharge'> {
  /** Its group, and which of the group it is, counted from 1. */
  index: number;
  type: number;
  recharge?: number;
  /** What stands on its tab. */
  tab: string;
  /** Pictures of the box, and of what it saves. */
  lable: string;
  discount: string;
  /** Rich text. */
  slogan: string;
}

/** A growth pack; all but its number and function are pictures. */
export interface GrowthPackRow {
  Id: number;
  openid?: number;
  icon: string;
  name: string;
  banner: string;
  bt: string;
}

export enum CostType {
  Ingots,
  Money,
}

/** A part of a growth pack. */
export interface GrowthPartRow {
  Id: number;
  /** From 1. */
  index: number;
  name: string;
  costtype: CostType;
  /** In yuan for money. */
  gold: Cost | number;
  /** What it cost before. */
  showgold: number;
  rechargeid?: number;
  reward: readonly Cost[];
  /** `show` is a picture, or with 1 an effect. */
  showtype: number;
  show: string;
}

/** The part of an assistance pack that stands for all others. */
export const bundle = 1;

/** A part of an assistance pack. */
export interface AssistancePartRow extends Paid {
  /** The quality of the pack's general. */
  index: number;
  type: number;
  /** From 1. */
  id: number;
  /** 0 for the single parts. */
  package: number;
  /** What a single part saves, in words. */
  discount?: string;
  /** Pictures that the first part has for the pack: of its tab, of what it saves, and what it says of itself. */
  tab?: string;
  lable?: string;
  slogan?: string;
}

/** A part of a pack for stars, of which the player buys one. */
export interface StarPartRow extends Paid {
  id: number;
  /** From 1. */
  index: number;
  /** What the first part has for the pack: the text of its tab and a picture. */
  tabname?: string;
  pic?: string;
}

declare module '../../../config/tables' {
  interface ConfigTables {
    NewLimitedPackConfig: Table<readonly ConditionGiftRow[]>;
    growgiftBaseConfig: Table<GrowthPackRow>;
    growgiftConfig: Table<readonly GrowthPartRow[]>;
    /** By quality: the packs by type, counted from 1, each a list of parts. */
    AssistancePackConfig: Table<readonly (readonly AssistancePartRow[])[]>;
    StarLevelPackConfig: Table<readonly StarPartRow[]>;
  }
}
