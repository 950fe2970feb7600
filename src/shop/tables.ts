import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';
import type { NewTreasureType } from './constants/NewTreasureType';

type Price = Pick<Cost, 'id' | 'count'>;

/** What a shop sells. */
export interface StoreRow {
  /** Number of the goods within the shop, from 1. */
  index: number;
  /** The item. */
  id: number;
  /** Items for one price. */
  count?: number;
  currency: Price;
  /** What it costs elsewhere, in the same currency. */
  showgold?: number;
  /** How often it can be bought within a period, and which period that is. */
  daycount?: number;
  type?: number;
  /** What it asks of the player: a kind of `GoodsLock`, and how much. */
  unlocktype?: readonly number[];
  /** It is listed from a level (1) or a day of the server (2) on. */
  openLv?: readonly (number | readonly [kind: number, value: number])[];
  /** A picture in its corner. */
  tag?: string;
  /** The tab on which it stands, with its name. */
  tabnum?: number;
  sort?: string;
}

/** Tables with the goods of a shop each. */
interface Stores {
  YuanBaoStore: Table<StoreRow>;
  ArenaStore: Table<StoreRow>;
  TreasureStore: Table<StoreRow>;
  ContestStore: Table<StoreRow>;
  GeneralStore: Table<StoreRow>;
  SundryStore: Table<StoreRow>;
  ConquestStore: Table<StoreRow>;
  ExpeditionStore: Table<StoreRow>;
  WorldArenaStore: Table<StoreRow>;
  TournamentStore: Table<StoreRow>;
  FamousGeneralStore: Table<StoreRow>;
}

/** A shop whose goods stand in a table. */
export interface ShopRow {
  index: number;
  /** 1: all goods together; 2: on tabs. */
  type: number;
  /** The table of its goods. */
  instructions: keyof Stores | 'ZhuangBeiStore';
  /** The currencies above its page: type 0 a currency, 1 an item. */
  moneytype: readonly Pick<Cost, 'type' | 'id'>[];
  storename: string;
  icon: string;
  openId?: number;
  /** The picture at its head, and the button there with the way it leads. */
  banner?: string;
  jump?: number;
  btnIcon?: string;
  tips?: string;
}

/** What the mystery shop may offer. `showgold` is what it costs elsewhere. */
export interface MysteryRow {
  index: number;
  id: Pick<Cost, 'type' | 'id'>;
  count: number;
  gold: Price;
  showgold: Price;
  /** How often it can be bought before the goods change. */
  frequency: number;
}

/** A level of nobility. Its pack is also sold to everybody who has recharged so many yuan. */
export interface NobleGoodsRow {
  index: number;
  /** Yuan to be recharged for the next level. */
  money: number;
  limit: number;
  gold: readonly Cost[];
  /** What it costs elsewhere. */
  showgold: readonly Cost[];
  reward: readonly Cost[];
  tag?: string;
  /** Pictures: the ground behind the level, its badge, and the name of its pack. */
  leveltag?: string;
  levelpic?: string;
  showname?: string;
  /** The best of the pack. */
  showreward?: readonly Cost[];
  /** Rich text: the main privileges, separated by "；", and all, a line for each. */
  cruxDes?: string;
  des?: string;
  /** The gift of the day. */
  dailyreward?: readonly Cost[];
}

/** A general's card that can be on sale: its price, and how often it can be bought. */
export interface PetShopRow {
  index: number;
  itemid: number;
  count: { id: number; count: number };
  buycnt: number;
}

type RoundCost = Pick<Cost, 'id' | 'count'>;

/** A score, and what comes for it. */
type Stage = readonly [score: number, reward: Cost];
/** The rewards for the score of a treasure hunt, each under the number of its kind. */
type HuntStages = { [Kind in NewTreasureType as `comreward${Kind}`]?: readonly Stage[] };

/** A kind of draw: recruiting generals, or a treasure hunt. */
export interface TreasureRow {
  type?: number;
  /** What its tab is called, and the picture there. */
  name?: string;
  icon?: string;
  /** The function that it needs. */
  openid?: number;
  /** The tokens for one draw, and what one draw and ten cost without them. */
  drawcost?: Cost;
  money?: Cost;
  tenmoney?: Cost;
  /** The same for whoever has bought its privilege. */
  priMoney?: Cost;
  priTenmoney?: Cost;
  /** Set when a draw is free now and then. */
  cd?: number;
  /** Each time after so many draws the prize is one of the best. */
  dropcount?: number;
  /** Pictures: behind it, and of its buttons. */
  picture?: string;
  button?: string;
  /** What can be drawn, by days since the server's opening; a row without them ends the search. */
  luckType?: readonly { day?: readonly [first: number, last: number]; type: number }[];
}

/** What can be drawn at a time. */
export interface LuckStageRow {
  /** Percent by the star of generals; 100 stands for fragments. */
  probability?: Readonly<Record<number, number>>;
  luckrewardshow?: number;
  /** What a treasure hunt shows of its prizes, and how likely each of them is. */
  showitem?: readonly Cost[];
  chanceitem?: readonly Chance[];
}

/** An item, and how likely it is, in words. */
export type Chance = readonly [item: number, rate?: string];

/** A prize of the turntables; the first reward stands in its slot. */
interface RoundPrizeRow {
  item: readonly Cost[];
}

/** A reward for luck. */
export interface RoundStageRow {
  /** The turntable. */
  type: number;
  index: number;
  /** The luck that it takes. */
  value: number;
  item: readonly Cost[];
}

/** What the turntables' shop may offer. */
export interface LuckGoodsRow {
  index: number;
  id: number;
  count: number;
  gold: Cost;
  /** How often it can be bought. */
  frequency: number;
}

/** A reward for what was spent in a week. */
export interface SpendingRow {
  index: number;
  /** The ingots that must be spent for it. */
  consume: number;
  reward: readonly Cost[];
}

/** One of the things that recruiting for a camp can bring. */
export interface CampLuckRow {
  item: number;
  count?: number;
  /** 2 for fragments. */
  type2?: number;
}

/** The chances of a kind of recruiting, in percent. */
export interface RateGroup {
  typeName: string;
  /** By star of the general. */
  probability: Readonly<Record<number, number>>;
  details: readonly { id: number; rate: number }[];
}

declare module '../config/tables' {
  interface ConfigTables extends Stores {
    /** The mystery shop: how often it is refilled for nothing, and the price of doing so after that. */
    MysterystoreBaseConfig: { refresh1: number; refresh2: readonly Cost[] };
    MysterystoreListConfig: Table<MysteryRow>;
    /** The shops, by their types. */
    DuiYingStore: Table<ShopRow>;
    PetShopConfig: Table<PetShopRow>;
    /** How often other cards can be had for nothing. */
    PetmeltingBaseConfig: { freerefresh: number } | undefined;
    BangYuanStore: Table<StoreRow>;
    /** The nobility levels, from 0: how often the pack of each can be bought, and for what. */
    ChongZhiStoreListConfig: Table<NobleGoodsRow>;
    /** The shops that open together. */
    StoreBaseConfig: { commonShop: number[]; specialShop: number[] };
    LuckTypeConfig: Table<TreasureRow>;
    /** Recruiting: scores, each with its reward, and what must be recharged for them. */
    LuckBaseConfig: HuntStages & {
      luckreward: readonly Stage[];
      rewardCondition: number;
      rewardConditionDesc?: string;
      /** The same for what the hunt for books adds. */
      rewardCondition2?: number;
      rewardConditionDesc2?: string;
      /** The privilege of that hunt: what it brings, and as what it is sold for money. */
      dunshuPriReward?: readonly Cost[];
      dunshuPriRechargeId?: number;
    };
    LuckStageConfig: Table<LuckStageRow>;
    /** By camp. */
    LuckRewardshowConfig: Table<readonly CampLuckRow[]>;
    LuckRewardshow1Config: Table<readonly RateGroup[]>;
    /** The turntables; the numbers at the end are theirs. */
    LuckyRoundTinyConfig: {
      /** What a draw costs. */
      rewardcost1: RoundCost;
      rewardcost2: RoundCost;
      /** Other prizes: how often a day for nothing, and what they cost after that. */
      freetimes1: number;
      freetimes2: number;
      rushdcost1: RoundCost;
      rushdcost2: RoundCost;
      /** What can be won. */
      show1: readonly Cost[];
      /** Other goods in their shop: how often a day for nothing, and what they cost after that. */
      refreshtime: number;
      refreshcount: Cost;
    };
    /** By turntable: the rewards for luck. They count from 1. */
    LuckyRoundProConfig: Table<Table<RoundStageRow>>;
    LuckyRoundRateConfig: Table<RoundPrizeRow>;
    LuckShopConfig: Table<LuckGoodsRow>;
    /** The circle of prizes, by the number of draws: what the next one costs. */
    CircleDrawConfig: Table<{ cost: readonly Cost[] }>;
    /** Its prizes, by their places from 1. */
    CircleDrawRewardConfig: Table<{ id: number; item: readonly Cost[] }>;
    /** Rewards for what was spent in a week. */
    CircleDrawConsumeConfig: Table<SpendingRow>;
  }
}
