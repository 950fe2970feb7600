import { MONEYCONST_TO_ITEMCOFIG, MoneyConst } from '../../src/core/money/MoneyConst';
import { baguaSand, baguaStone, baguaToken, plateOf, trigrams } from '../bagua';
import { bookInk, bookNotes, bookPage, bookSpirit, copyOf, skillBooks } from '../books';
import { elementPearl, forgeFires, insight, ironSand, starIron } from '../divineWeapons';
import { dungeons } from '../dungeons/daily';
import { kinds } from '../generals/list';
import { growths } from '../growths';
import { handbookCards, relicOf, traveller } from '../handbook';
import { cardOf } from '../items/cardIds';
import { looks } from '../looks';
import { circleToken, goldTicket, hunts, turntableTokens } from '../lottery';
import { trainingPill } from '../professions';
import { souls, tokenOf } from '../souls';
import { manualOf, swordSand, swordSoul, swords } from '../swords';
import type { Sample } from '../types';

const Ingots = 2;
const { GeneralThroneHero: generalToken, TaleThroneHero: legendToken } = MoneyConst;
const [lucky, senior] = turntableTokens;
/** The kind of source that opens the quick purchase. */
const QuickBuy = 2;

/** A limit that begins anew each day. */
const eachDay = 3;

const numbered = <Goods extends object>(goods: readonly Goods[]) =>
  Object.fromEntries(goods.map((one, at) => [at + 1, { index: at + 1, ...one }]));

/** What recruiting generals, their stars, rebirths and changes take. */
const forGenerals: [item: number, price: number][] = [
  [1001001, 30],
  [1001010, 100],
  [1001011, 280],
  [1001012, 200],
  [1001003, 20],
  [1001004, 150],
  [1001127, 300],
];
/** What the forge and the deity equipment take. */
const forForge: [item: number, price: number][] = [
  [4102, 30],
  [2107, 10],
  [2108, 15],
  [2110, 20],
  [2111, 30],
  [2112, 30],
];
/** The gems of the generals, and what they grow by. */
const forGems: [item: number, price: number][] = [
  [200034, 80],
  [1002001, 3],
  [1002002, 6],
  [1002003, 8],
  [1002004, 12],
];
/** What souls are activated with, and what they grow by. */
const forSouls: [item: number, price: number][] = [
  [1002011, 5],
  [1002012, 8],
  [1002013, 6],
  [1002014, 12],
  ...souls.map((soul): [number, number] => [tokenOf(soul), 10 * soul.quality]),
];
/** What leads to better stars, and what they and their souls grow by. */
const forStars: [item: number, price: number][] = [
  [1001057, 4],
  [1001058, 180],
  [1001059, 25],
];
/** Equipment of the generals, and what it grows by. */
const forEquipment: [item: number, price: number][] = [
  [200035, 60],
  [1002021, 4],
  [1002022, 30],
  [1002023, 20],
  [1002024, 25],
];
/** Treasures, and what it takes to know and to better them. */
const forTreasures: [item: number, price: number][] = [
  [200036, 80],
  [1002031, 40],
  [1002032, 10],
  [1002033, 30],
  [1002034, 15],
];
/** What bagua cards grow by. */
const forBagua: [item: number, price: number][] = [
  ...trigrams.map((_, place): [number, number] => [plateOf(place), 60]),
  [baguaStone, 10],
  [baguaSand, 12],
  [baguaToken, 15],
];
/** What the player's own growth systems take; the mounts' material stands below. */
const forSystems: [item: number, price: number][] = Object.values(growths).flatMap(({ step, skill, elixir }) => [
  ...(step === growths.ride.step ? [] : [[step, 40] as [number, number]]),
  [skill, 30],
  [elixir, 120],
]);
/** Books of battle skills, and what they grow by. */
const forBooks: [item: number, price: number][] = [
  [bookPage, 6],
  [bookNotes, 12],
  [bookInk, 20],
  [bookSpirit, 25],
  ...skillBooks.map((book): [number, number] => [copyOf(book), 150 * book.quality]),
];
/** What holy swords are bought with, and what they grow by. */
const forSwords: [item: number, price: number][] = [
  [swordSoul, 6],
  [swordSand, 15],
  ...swords.map((sword): [number, number] => [manualOf(sword), 8 * sword.quality]),
];
/** What the divine weapons of generals grow by. */
const forWeapons: [item: number, price: number][] = [
  [ironSand, 6],
  [elementPearl, 8],
  [starIron, 20],
  [insight, 30],
  ...forgeFires.map((fire, grade): [number, number] => [fire, [5, 10, 25][grade]!]),
];
/** The cards of the handbook, and what they rise by. */
const forHandbook: [item: number, price: number][] = [
  [traveller, 5],
  ...handbookCards.map((card): [number, number] => [relicOf(card), 40 * card.quality]),
];

/** What the shop of famous generals takes. */
const forFame: [item: number, price: number][] = [generalToken, legendToken].map((money, at) => [
  MONEYCONST_TO_ITEMCOFIG.get(money)!,
  [8, 24][at]!,
]);

/** Tokens for whatever is drawn, and tickets for gold. */
const forLuck: [item: number, price: number][] = [
  ...hunts.map(({ token, price }): [number, number] => [token.id, price]),
  [lucky.id, 50],
  [senior.id, 100],
  [circleToken, 40],
  [goldTicket, 30],
];

type Prices = [item: number, price: number][];

/** The tabs of the shop for ingots. Cheap goods of the day stand on the first one. */
const shelves: readonly [name: string, goods: Prices][] = [
  [
    '常用',
    [
      [200001, 5],
      [200002, 12],
      [200003, 40],
      [1001002, 60],
      [trainingPill, 500],
      ...looks.map(({ item, quality }): [number, number] => [item, 30 * quality]),
    ],
  ],
  ['武将', [...forFame, ...forGenerals, ...forSouls, ...forStars, ...forBooks]],
  ['装备', [...forForge, ...forEquipment, ...forGems, ...forTreasures, ...forWeapons, ...forBagua]],
  ['成长', [...forSystems, ...forSwords, ...forHandbook]],
  ['寻宝', forLuck],
];
const forGrowth = shelves.flatMap(([, goods]) => goods);

const offers: [item: number, count: number, price: number, before: number, times: number][] = [
  [1001001, 1, 15, 30, 5],
  [200001, 20, 60, 100, 5],
  [200002, 10, 72, 120, 5],
  [1001002, 5, 180, 300, 3],
  [200003, 5, 120, 200, 3],
  [1001010, 1, 70, 100, 1],
];

export const YuanBaoStore: Sample<'YuanBaoStore'> = numbered([
  ...shelves.flatMap(([sort, goods], at) =>
    goods.map(([id, price]) => ({ id, count: 1, currency: { id: Ingots, count: price }, tabnum: at + 2, sort })),
  ),
  ...offers.map(([id, count, price, before, daycount]) => ({
    id,
    count,
    currency: { id: Ingots, count: price },
    showgold: before,
    tag: `ui_sb_jb_${Math.floor((10 * price) / before)}z`,
    daycount,
    type: eachDay,
    tabnum: 1,
    sort: '特惠',
  })),
]);

/** Generals who can be bought outright, by quality. */
const priceOfGeneral: Readonly<Record<number, number>> = { 3: 120, 4: 400 };

export const PetShopConfig: Sample<'PetShopConfig'> = Object.fromEntries(
  kinds
    .filter(({ camp, quality }) => camp < 5 && priceOfGeneral[quality])
    .map(({ id, quality }, at) => [
      at + 1,
      { index: at + 1, itemid: cardOf(id), count: { id: Ingots, count: priceOfGeneral[quality]! }, buycnt: 5 },
    ]),
);

type Way = readonly [name: string, goTo: readonly number[], argument?: number];

/** Go-to ids of the dungeons in which the material of a growth system is won, and of the hunts. */
const toDungeon: Readonly<Record<number, number>> = { 1: 1009, 2: 1013, 3: 1015, 4: 1016, 5: 1012 };
const toHunt: Readonly<Record<number, number>> = { 8: 4006, 10: 3233, 12: 3235, 13: 3237 };

/** Where an item can be won. */
const waysToWin = (id: number): Way[] => [
  ...dungeons.flatMap((dungeon): Way[] => {
    const goTo = toDungeon[dungeon.id];
    return goTo && dungeon.reward[0]?.id === id ? [['进阶副本', [goTo]]] : [];
  }),
  ...hunts.flatMap(({ type, name, lots }): Way[] => {
    const goTo = toHunt[type];
    return goTo && lots.some(([lot]) => lot.type === 1 && lot.id === id) ? [[name, [goTo]]] : [];
  }),
];

/** Where items can be had; the numbers are go-to ids. */
export const GainItemConfig: Sample<'GainItemConfig'> = {
  ...Object.fromEntries(
    [...looks.map(({ item }) => item), ...forGrowth.map(([id]) => id)].map((id) => [
      id,
      { typeId: QuickBuy, gainWay: [['元宝商城', [1001], 1], ...waysToWin(id)] },
    ]),
  ),
  [MoneyConst.exp]: {
    typeId: QuickBuy,
    gainWay: [
      ['经验副本', [80006]],
      ['快速扫荡', [3015]],
      ['每日活动', [1037]],
    ],
  },
  1: {
    typeId: QuickBuy,
    gainWay: [
      ['银票兑换', [80018]],
      ['点石成金', [1025]],
    ],
  },
  3: { typeId: QuickBuy, gainWay: [['元宝兑换', [80020]]] },
  [MoneyConst.GuildContrib]: { typeId: QuickBuy, gainWay: [['联盟', [240001]]] },
  [MoneyConst.Grading]: { typeId: QuickBuy, gainWay: [['竞技场', [1033]]] },
  [MoneyConst.ArenaKing]: {
    typeId: QuickBuy,
    gainWay: [
      ['无双争霸', [1036]],
      ['天下武会', [3231]],
    ],
  },
  [generalToken]: { typeId: QuickBuy, gainWay: [['元宝商城', [1001], 1]] },
  [legendToken]: { typeId: QuickBuy, gainWay: [['元宝商城', [1001], 1]] },
  [MoneyConst.gcldBox]: { typeId: QuickBuy, gainWay: [['攻城略地', [4016]]] },
  [MoneyConst.JingZhuang]: { typeId: QuickBuy, gainWay: [['熔炼', [1041]]] },
  38: { typeId: QuickBuy, gainWay: [['快速扫荡', [3015]]] },
  1001086: { typeId: QuickBuy, gainWay: [['遣散武将', [4002]]] },
  58: { typeId: QuickBuy, gainWay: [['赤壁之战', [3236]]] },
  200001: {
    typeId: QuickBuy,
    gainWay: [
      ['元宝商城', [1001], 1],
      ['材料副本', [4011]],
      ['每日活动', [1037]],
    ],
  },
  1001002: {
    typeId: QuickBuy,
    gainWay: [
      ['元宝商城', [1001], 1],
      ['材料副本', [4011]],
    ],
  },
};

export const GourmetTipsBaseConfig: Sample<'GourmetTipsBaseConfig'> = { id: [231101] };
export const BagBaseConfig: Sample<'BagBaseConfig'> = {
  baseSize: 100,
  rowSize: 5,
  exceed: 90,
  text1: '熔炼返还铜钱与材料，比身上更好的装备不会自动放入。',
  text2: '熔炼橙色装备返还精装。',
  text3: '熔炼暗器返还强化石。',
  text4: '熔炼阵法装备返还阵旗。',
};
export const BagExpandConfig: Sample<'BagExpandConfig'> = Object.fromEntries(
  Array.from({ length: 20 }, (_, row) => [row + 1, { cost: 20 + 10 * row }]),
);
