import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';

export interface HeroGiftRow {
  /** Of its group. */
  id: number;
  index: number;
}

/** What a day's signature brings: twice as much for players of a nobility level. */
export interface SignDayRow {
  day: number;
  reward: readonly RewardEntry[];
  guizu?: number | string;
  /** A VIP level, which is shown. */
  vip?: number;
}

/** A gift for signing in on so many days. */
export interface LoginDayRow {
  index: number;
  image?: string;
  /** An effect. */
  pic?: string;
  rewards: readonly RewardEntry[];
  /** The first is what the window praises. */
  showrewards?: readonly RewardEntry[];
}

/** A card: what must be recharged for it, and its rewards for each day. */
export interface MonthCardRow {
  /** For the greatest card the item that is sold. */
  money: number;
  reward: readonly RewardEntry[];
  /** Of the greatest card. */
  reward1?: readonly RewardEntry[];
  /** Only once, with the first and with the second day's rewards. */
  reward2?: readonly RewardEntry[];
  reward3?: readonly RewardEntry[];
  skin?: number;
}

/** A level's reward of the card for life. */
export interface LifeRewardRow {
  index: number;
  level: number;
  reward: readonly RewardEntry[];
}

/** Gold for signing in on so many days. */
export interface PresentGoldRow {
  id: number;
  days: number;
  item: readonly RewardEntry[];
}

declare module '../tables' {
  interface WelfareBase {
    /** What must be recharged for the card for life, in yuan. */
    lifecardrecharge?: number;
    /** The weekly card's texts. */
    tips08?: string;
    tips09?: string;
    tips10?: string;
    tips11?: string;
    /** Boxes for a day's activity: the function that opens them, and the points that they ask for. */
    opentype?: number;
    score?: readonly number[];
  }
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** Boxes for so many signatures in a month. */
    SignComboConfig: Table<{ times: number; reward: readonly RewardEntry[] }>;
    /** By month from 1: its days. */
    SignDayawardConfig: Table<readonly SignDayRow[]>;
    SevenDayConfig: Table<LoginDayRow>;
    /** 1: the monthly card, 2: the greater one, 3: the greatest, for life. */
    NewMonthCardConfig: Table<MonthCardRow>;
    NoticeConfig: Table<{ notice?: string }>;
    LifeLongRewardConfig: Table<LifeRewardRow>;
    /** By group. */
    HeroGiftConfig: Table<readonly HeroGiftRow[]>;
    CashCowAmplitudeConfig: Table<object>;
    CashCowBasicConfig: Table<object>;
    PresentGoldConfig: Table<PresentGoldRow>;
  }
}
