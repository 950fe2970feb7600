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
  /** The bonus of the first time. */
  award?: string;
  /** 1: the bonus is another one than twice the amount. */
  isFanli?: number;
}

export interface FundRow {
  index: number;
  level: number;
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
    /** Rewards of the growth fund, by level, and those for all when many have bought it. */
    Fund198Config: { 1?: Table<FundRow>; 2?: Table<FundRow> };
    /** By kind of offer: what all receive once it was bought often enough. */
    groupbuyOrderConfig: Table<readonly { buyCount: number }[]>;
    /** By kind of monthly fund: its days. */
    MoonRewardConfig: Table<readonly object[]>;
    /** Rewards for all that was recharged. */
    FirstRechargeConfig: Table<TotalRechargeRow>;
    /** Rewards for recharging on so many days. */
    EverRechargeConfig: Table<RechargeDaysRow>;
    /** Rewards for so many seconds online in a day. */
    onlineRewardCardConfig: Table<{ id: number; time: number; reward: readonly Cost[] }>;
    /** What privileges bring, by their kind. */
    PrivilegeAllConfig: Table<{ parameter: readonly number[] }>;
    /** Gifts for levels; `number` is how often one can be had on the whole server. */
    LvRewardConfig: Table<LevelGiftRow>;
    /**
     * Open days from which the rewards for recharging day after day, and in all, are over. So many yuan make a day count.
     */
    FirstRechargeBaseConfig: { overday1: number; overday2: number; everrechargeLimit: number };
    FirstChongConfig: Table<FirstRechargeRow>;
    /** The gold tree: how often it can be shaken in a day, in the first week of a server and afterwards. */
    yqsBaseConfig: { resetNumber1: number[]; resetNumber: number[] };
  }
}
