/*
 * Lists six fixed gift offers as plain data, built once when the module loads. Each offer carries
 * the two numbers that identify it, a text for the player and its gifts. A gift is had either by
 * reaching a target, by paying a price or by handing in items, so each gift fills in just the
 * fields that its way needs.
 */
import type { RewardEntry } from '../src/core/helpers/Util';
import { GodPieCondType } from '../src/shop/gift/offers/GodPieOffer';
import { coins, ingots, item } from './entries';

/**
 * The same constants fill gtype and, where payType is 1, condType as well; the other offers have 0
 * there.
 */
const { TYPE_01, TYPE_02, TYPE_03, TYPE_04, TYPE_05 } = GodPieCondType;

/** A gift: what it brings and how often, and what it takes. */
interface Gift {
  items: RewardEntry[];
  buycount?: number;
  /**
   * Yuan where the offer's text speaks of recharging, ingots where it speaks of spending them.
   */
  target?: number;
  /**
   * A price of 0 is a gift for nothing, which differs from having no price at all, so test for
   * undefined.
   */
  price?: number;
  costs?: RewardEntry[];
}

export interface GiftOffer {
  payType: number;
  /**
   * Counted anew within each payType: 1 occurs three times here, so an offer is found by payType
   * and gid together.
   */
  gid: number;
  gtype: GodPieCondType;
  condType: number;
  content: string;
  gifts: readonly Gift[];
}

const [silk, jade, star] = [200001, 2000062, 1001011];

/** What the stand-in server offers for some days at a time, one of each kind. */
export const giftOffers: readonly GiftOffer[] = [
  {
    payType: 1,
    gid: 1,
    gtype: TYPE_03,
    condType: TYPE_01,
    content: '活动期间累计充值达到指定金额，即可领取豪礼。',
    gifts: [6, 30, 98, 198].map((yuan, at) => ({
      target: yuan,
      items: [ingots(yuan * 2), item(star, at + 1), item(silk, 20 * (at + 1))],
    })),
  },
  {
    payType: 1,
    gid: 2,
    gtype: TYPE_03,
    condType: TYPE_02,
    content: '活动期间累计消费元宝，花得越多，送得越多。',
    gifts: [200, 1000, 3000].map((spent, at) => ({
      target: spent,
      items: [coins(50_000 * (at + 1)), item(star, at + 1)],
    })),
  },
  {
    payType: 1,
    gid: 3,
    gtype: TYPE_03,
    condType: TYPE_03,
    content: '任意单笔充值达到档位，即可领取对应礼包，每档限领一次。',
    gifts: [30, 98].map((yuan, at) => ({ target: yuan, items: [item(jade, 10 * (at + 1)), item(star, at + 2)] })),
  },
  {
    payType: 2,
    gid: 1,
    gtype: TYPE_02,
    condType: 0,
    content: '超值礼包限时特惠，售完即止！',
    gifts: [
      { price: 0, items: [coins(20_000), item(silk, 5)] },
      { price: 88, buycount: 3, items: [item(1001010, 2), coins(50_000)] },
      { price: 388, buycount: 2, items: [item(star, 3), item(silk, 50), coins(200_000)] },
    ],
  },
  {
    payType: 2,
    gid: 2,
    gtype: TYPE_04,
    condType: 0,
    content: '用灵玉换取稀有之物。',
    gifts: [{ price: 20, buycount: 5, items: [item(star), item(1001012)] }],
  },
  {
    payType: 3,
    gid: 1,
    gtype: TYPE_05,
    condType: 0,
    content: '集齐物品，兑换豪礼！',
    gifts: [
      { costs: [item(jade, 10), item(silk, 10)], buycount: 5, items: [item(1001010, 2)] },
      { costs: [coins(100_000), item(1001010, 3)], buycount: 3, items: [item(star)] },
    ],
  },
];
