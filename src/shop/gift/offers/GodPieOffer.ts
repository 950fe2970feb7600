import type { RewardEntry } from '../../../core/helpers/Util';
import { toRewards } from '../../../core/money/toRewards';
import type { Sproto } from '../../../net/schema';

/** What an offer asks for, and how its gifts are paid for. */
export enum GodPieCondType {
  /** All recharges together; paid in yuan. */
  TYPE_01 = 1,
  /** Ingots spent; paid in ingots. */
  TYPE_02 = 2,
  /** A single recharge; nothing to be paid. */
  TYPE_03 = 3,
  /** Paid in jade. */
  TYPE_04 = 4,
  /** Exchanged for things. */
  TYPE_05 = 5,
}

/** The item that `TYPE_04` is paid with. */
export const jade = 2000062;

/** One of the gifts. */
export interface Gift {
  items: readonly RewardEntry[];
  /** How often it can be had. */
  buycount: number;
  /** How far the player must be. */
  target: number;
  /** 0 for what is free. */
  price: number;
  /** What it is exchanged for; without them it cannot be had. */
  costs: readonly RewardEntry[];
}

/** A timed offer of gifts. The pushes and the client know it by `payType` and `gid`. */
export interface GodPieOffer {
  payType: number;
  gid: number;
  gtype: number;
  condType: number;
  /** Server seconds. */
  startTime: number;
  endTime: number;
  gifts: readonly Gift[];
  /** Whether its gifts are listed. */
  isListed: boolean;
  content: string;
  step: number;
  steps: readonly number[];
  getnum: readonly number[];
}

/** How often the player took one of its gifts. */
export const takenOf = ({ getnum }: GodPieOffer, at: number): number => getnum[at] ?? 0;

type Config = NonNullable<Sproto['gift_offer']['config']>;

function giftsOf({ awards = [], targets, prices, priceItems }: Config): Gift[] {
  return awards.map(({ items, buycount }, at) => ({
    items: toRewards(items),
    buycount: buycount || 1,
    target: targets?.[at] ?? 0,
    price: prices?.[at] ?? 0,
    costs: toRewards(priceItems?.[at]?.items),
  }));
}

export function readOffer({ config = {}, info = {} }: Sproto['gift_offer']): GodPieOffer {
  const { payType = 0, gid = 0, gtype = 0, condType = 0, startTime = 0, endTime = 0, showType, content = '' } = config;
  const { step = 0, steps = [], getnum = [] } = info;
  const isListed = showType === 1;
  const progress = { step, steps, getnum };
  return { payType, gid, gtype, condType, startTime, endTime, isListed, content, gifts: giftsOf(config), ...progress };
}
