import { bookInk, bookNotes, bookPage, bookSpirit, copyOf, skillBooks } from './books';
import { coins, ingots, item } from './entries';
import type { SignName } from './pictures/kinds';
import { souls, tokenOf } from './souls';

type Reward = ReturnType<typeof item>;
/** Something that can be drawn, and how likely it is, in percent. */
export type Lot = readonly [reward: Reward, percent: number];

interface Hunt {
  /** The kind of draw. */
  type: number;
  name: string;
  token: { id: number; name: string; thing: SignName };
  /** The function that it needs. */
  openid: number;
  price: number;
  /** Seconds from one free draw to the next. */
  cd?: number;
  lots: readonly Lot[];
  /** Comes after so many draws each time. */
  stages: readonly Reward[];
}

const day = 86_400;
const [hunting, soulsOfOld, treasures, starSouls] = [1000, 2101, 2103, 1017];
const best = [...skillBooks].sort((one, other) => other.quality - one.quality);

/** Treasure hunts, each for a field of its own. */
export const hunts: readonly Hunt[] = [
  {
    type: 8,
    name: '神装寻宝',
    token: { id: 8018, name: '神装令', thing: 'order' },
    openid: hunting,
    price: 60,
    lots: [
      [item(2111, 3), 3],
      [item(2112, 3), 3],
      [item(2110, 2), 6],
      [item(2109, 2), 8],
      [item(2107, 10), 20],
      [item(2108, 5), 25],
      [item(200002, 3), 35],
    ],
    stages: [item(2107, 50), item(2110, 10), item(2111, 10), item(2112, 10), item(2111, 30)],
  },
  {
    type: 10,
    name: '宝物寻宝',
    token: { id: 8020, name: '藏宝图', thing: 'tied-scroll' },
    openid: treasures,
    price: 80,
    lots: [
      [item(200036), 4],
      [item(1002033, 3), 6],
      [item(1002031, 2), 10],
      [item(1002034, 5), 20],
      [item(1002032, 5), 25],
      [coins(20_000), 35],
    ],
    stages: [item(1002031, 5), item(200036), item(1002033, 10), item(200036, 2), item(200036, 5)],
  },
  {
    type: 12,
    name: '遁书寻踪',
    token: { id: 8022, name: '寻踪符', thing: 'talisman' },
    openid: hunting,
    price: 120,
    cd: day,
    lots: [
      ...best.slice(0, 5).map((book, at): Lot => [item(copyOf(book)), [0.5, 1, 1, 2.5, 2.5][at]!]),
      [item(bookSpirit, 3), 7.5],
      [item(bookInk, 3), 15],
      [item(bookNotes, 3), 25],
      [item(bookPage, 5), 45],
    ],
    stages: [
      item(bookNotes, 20),
      item(bookInk, 20),
      item(copyOf(best[3]!)),
      item(bookSpirit, 20),
      item(copyOf(best[1]!)),
    ],
  },
  {
    type: 13,
    name: '将魂召唤',
    token: { id: 8023, name: '招魂幡', thing: 'banner' },
    openid: soulsOfOld,
    price: 60,
    lots: [
      ...[...souls].reverse().map((soul): Lot => [item(tokenOf(soul), 2), 12 - 1.5 * soul.quality]),
      [item(1002014, 2), 9],
      [item(1002013, 4), 13],
      [item(1002012, 4), 14],
      [item(1002011, 5), 22],
    ],
    stages: [item(1002014, 10), ...souls.slice(-4).map((soul) => item(tokenOf(soul), 20))],
  },
  {
    type: 14,
    name: '神魂召唤',
    token: { id: 8024, name: '引星符', thing: 'star-formation' },
    openid: starSouls,
    price: 80,
    lots: [
      [item(1001058), 5],
      [item(1001059, 3), 45],
      [item(1001057, 10), 50],
    ],
    stages: [item(1001057, 50), item(1001059, 20), item(1001058), item(1001059, 50), item(1001058, 3)],
  },
];
/** So many draws lead to the next reward for them. */
export const drawsForReward = 20;

/** Of the lucky turntable, and of the senior one. */
export const turntableTokens = [
  { id: 8031, name: '探宝令', thing: 'order' },
  { id: 8032, name: '高级探宝令', thing: 'order' },
] as const;

/** Sold for money beside the lucky turntable, so many times a day. */
export const turntableGifts = [
  { id: 1, payId: 2801, cash: 6, count: 2, name: '探宝礼包', reward: [item(8031, 5), coins(50_000)] },
  { id: 2, payId: 2802, cash: 30, count: 1, name: '高级探宝礼包', reward: [item(8032, 8), ingots(300)] },
];

export const circleToken = 8001;
export const goldTicket = 8041;

/** What turns round on the turntables, by its number. The first eight are the lucky one's. */
export const prizes: readonly (readonly [prize: Reward, weight: number])[] = [
  [ingots(200), 2],
  [item(1001010), 6],
  [item(1001002, 5), 8],
  [item(200001, 30), 14],
  [item(200003, 5), 12],
  [item(200002, 10), 16],
  [coins(50_000), 22],
  [item(1001001), 20],
  [item(1001003, 10), 12],
  [item(2107, 10), 14],
  [item(1001011, 2), 1],
  [ingots(888), 2],
  [item(1001010, 3), 6],
  [item(1001012, 2), 6],
  [item(1001127), 8],
  [item(2110, 5), 14],
  [item(1002022, 5), 14],
  [item(1001057, 30), 18],
  [item(1001003, 20), 16],
  [coins(200_000), 22],
];
