import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';
import type { RewardEntry } from '../core/helpers/Util';
import type { PayItemType } from './constants/PayItemType';
import type { PlatformType } from './constants/PlatformType';
import type { FirstRechargeRow, PayBagRow, RechargeDaysRow, TotalRechargeRow } from './pay/gifts/tables';

export type { FirstRechargeRow } from './pay/gifts/tables';

/** Something that is sold for money: its price in yuan. */
export interface PayItemRow {
  id: number;
  cash: number;
  itemName: string;
  exPingTai?: PlatformType;
  /** Platforms, as `RechargeModel.filterPlat` reads them. */
  qudao?: readonly number[];
  /** 1 for what the list of recharges shows, in the order of `amount`. */
  show?: number;
  amount?: number;
  type?: PayItemType;
  icon?: string;
  /** The bonus for the first purchase. */
  award?: string;
  /** 1: the bonus is another one than twice the amount. */
  isFanli?: number;
}

export interface LevelGiftRow {
  id: number;
  level: number;
  number?: number;
  reward?: readonly RewardEntry[];
}

/** What the welfare pages have in common, in a single record. A feature adds its members beside its own tables. */
export interface WelfareBase {
  /** Ingots to recharge in a day for that day's reward, and that reward. */
  dailychargeval: number;
  dailychargereward?: readonly Cost[];
  /** The first and the last open day on which the card for life is offered. */
  maillifetime?: readonly [first: number, last: number];
  /** The first open day of the growth fund, and the first one without it. */
  maillifetime1?: readonly [first: number, end: number];
}

declare module '../config/tables' {
  interface ConfigTables {
    PayItemsConfig: Table<PayItemRow>;
    /** The codes of the platforms' own payments, by item and platform. */
    PayItemKeysConfig: Table<Record<string, unknown>>;
    paybagConfig: Table<PayBagRow>;
    WelfareBaseConfig: WelfareBase;
    /** Rewards for all that was recharged. */
    FirstRechargeConfig: Table<TotalRechargeRow>;
    /** Rewards for recharging on so many days. */
    EverRechargeConfig: Table<RechargeDaysRow>;
    /** What privileges bring, by their kind. */
    PrivilegeAllConfig: Table<{ parameter: readonly number[] }>;
    /** Gifts for levels; `number` is how often one can be had on the whole server. */
    LvRewardConfig: Table<LevelGiftRow>;
    /**
     * Open days from which the rewards for recharging day after day, and in all, are over. So many yuan make a day count.
     */
    FirstRechargeBaseConfig: { overday1: number; overday2: number; everrechargeLimit: number };
    FirstChongConfig: Table<FirstRechargeRow>;
  }
}
