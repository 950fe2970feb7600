import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';
import type { Daily } from './today';

/** Two lines that a page shows over its rows; one row of the day has them. */
interface DayTexts {
  dec?: string;
  dectwo?: string;
}

/** What the player has to reach in the race of a day. */
export interface RaceTargetRow extends DayTexts {
  /** Counts from 1. */
  index: number;
  /** What the race is about. */
  type: number;
  value: number;
  reward?: readonly RewardEntry[];
}

/** For yuan that were paid within the day. */
export interface RaceRechargeRow extends DayTexts {
  id: number;
  money: number;
  reward?: readonly RewardEntry[];
}

/** For ingots that were spent within the day. */
export interface RaceSpendingRow {
  id: number;
  cost: number;
  reward: readonly RewardEntry[];
}

/** Goods of a day. */
export interface RaceGoodsRow extends DayTexts {
  shopid: number;
  itemid: number;
  /** So many come for one price. */
  count: number;
  gold: { id: number; count: number };
  /** What they cost elsewhere. */
  showgold: number;
  /** A picture that tells the discount. */
  mark?: string;
  /** How often they can be bought (`ActivityKaiFuShopLimitBuyType`). */
  type: { type: number; value?: number };
  /** How far the player must have come in a race. */
  value?: { type: number; value: number };
  orderid: number;
}

/** Rewards for the places in a day's ranking. The first row also describes the day. */
export interface RacePlaceRow extends DayTexts {
  /** Counts from 1. */
  id: number;
  /** The ranking. */
  type: number;
  /** The first and the last place. */
  scope: readonly number[];
  showreward: readonly RewardEntry[];
  showitem: readonly RewardEntry[];
  des: string;
  /** How to make progress, and a go-to id that helps. */
  help?: string;
  there_c?: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    ProgressCrazyBaseConfig: {
      /** The pictures of its icon from day 1. */
      mainIcon: readonly string[];
      /** The open day that ends the rewards for recharging. */
      overday?: number;
      /** By day: pictures with the names of the tabs, and the heading of the ranking. */
      tabIcon?: readonly (readonly string[])[];
      bg?: readonly string[];
      /** The order of the races in the first days, of those that repeat later, and of those for recharging. */
      initialorder?: readonly number[];
      progressorder?: readonly (readonly number[])[];
      rechargeorder?: readonly number[];
    };
    ProgressCrazyRewardeConfig: Daily<RaceTargetRow>;
    ProgressCrazyRechargeConfig: Daily<RaceRechargeRow>;
    ProgressCrazyDayreturnConfig: Daily<RaceSpendingRow>;
    ProgressCrazynewShopConfig: Daily<RaceGoodsRow>;
    ProgressCrazyRandConfig: Daily<RacePlaceRow>;
    /** By race: the levels that are rewarded. */
    ProgressCrazyRewardConfig: Table<readonly { index: number; value: number }[]>;
  }
}
