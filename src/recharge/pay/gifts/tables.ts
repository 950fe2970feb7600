import type { Cost } from '../../../core/checks/Checker';

/** What the first recharge of an amount brings, on the days that follow. */
export interface FirstRechargeRow {
  id: number;
  /** Yuan, in a single payment. */
  recharge: number;
  /** Its picture, where it has one of its own. */
  pic?: string;
  show: readonly { day: number; rewards: readonly Cost[] }[];
  /** Platforms, as `RechargeModel.filterPlat` reads them. */
  qudao?: readonly number[];
}

/** How the best of some rewards is shown: as a `Showcase` reads it. */
export interface ShowcaseRow {
  showtype?: number;
  show?: readonly (string | number)[] | string | number;
  /** The weapon in the player's hand, if it is not his own. */
  weapon?: number;
}

/** What comes with a sum of all recharges. */
export interface TotalRechargeRow extends ShowcaseRow {
  id: number;
  recharge: number;
  /** Its stage. Players see a stage once they have passed the one before. */
  type: number;
  item: readonly Cost[];
  /** Rich text. */
  slogan?: string;
  /** Pictures of its stage. */
  picture?: string;
  name?: string;
  /** Pictures and texts of the window that shows one sum at a time. */
  titleicon?: string;
  powertitle?: string;
  valuetitle?: string;
  Rechargeicona?: string;
  Rechargeiconb?: string;
}

/** What comes with recharges on so many days. */
export interface RechargeDaysRow {
  id: number;
  day: number;
  reward: readonly Cost[];
}

/** What comes with a sum that is recharged within a day, also on several days. */
export interface DailyTierRow extends ShowcaseRow {
  recharge: number;
  /** The fourth of them is shown large. */
  reward: readonly Cost[];
  rewardcombo: readonly (readonly [days: number, reward: Cost])[];
  /** The item of `PayItemsConfig` that costs this sum. */
  rechargeid: number;
  icon?: string;
  rate?: number;
  dec?: string;
}

/** What a paid gift of the bag offers. */
export interface PayBagRow {
  /** Its id in `PayItemsConfig`. */
  Id: number;
  itemid: number;
  items: readonly Cost[];
  /** Function that must be open. */
  openId?: number;
}

declare module '../../../config/tables' {
  interface ConfigTables {
    DayRechargeConfig: Table<DailyTierRow>;
  }
}
