/*
 * Builds the goods of the shops, the list of shops that names these goods tables, and the offers
 * of the mystery shop. Goods are written as short tuples, which store numbers and turns into rows
 * of one currency; limit and lock add fields to a row. Shops that take several currencies append
 * rows by hand after the numbered ones. The shop helper makes the entries of DuiYingStore, whose
 * instructions field names a table such as ArenaStore. Part of the goods comes from lists of other
 * features, so those lists also decide what is on sale.
 */
import { MONEYCONST_TO_ITEMCOFIG, MoneyConst } from '../../src/core/money/MoneyConst';
import { GoodsLock } from '../../src/shared/trade/goodsLocks';
import { ShopType } from '../../src/shop/constants/shopTypes';
import type { ShopRow, StoreRow } from '../../src/shop/tables';
import { baguaSand, baguaToken, plateOf, trigrams } from '../bagua';
import { copyOf, skillBooks } from '../books';
import { elementPearl, forgeFires, insight, ironSand, starIron } from '../divineWeapons';
import { ingots } from '../entries';
import { growths } from '../growths';
import { handbookCards, relicOf } from '../handbook';
import { looks } from '../looks';
import { goldTicket } from '../lottery';
import { manualOf, swordSand, swords } from '../swords';
import type { Sample } from '../types';

const { gold, yuanbao, byb, FriendCion, Grading, ArenaKing, gcldBox, GeneralThroneHero, TaleThroneHero, SoldierExp } =
  MoneyConst;
/** What is left of dismissed generals. */
const dismissal = 1_001_086;

/** When limits begin anew. */
const [daily, weekly, monthly, never] = [3, 4, 5, 6];

/**
 * The price is for the whole bundle of count pieces, not for one of them.
 */
type Goods = [item: number, price: number, count?: number, more?: Partial<StoreRow>];

/**
 * Both the key and index are the position counted from 1. A row put in the middle renumbers all
 * that follow, so new goods keep the old numbers only at the end. The extra fields are spread last
 * and could replace the standard ones.
 */
const store = (money: number, rows: Goods[]) =>
  Object.fromEntries(
    rows.map(([id, price, count = 1, more], at) => [
      at + 1,
      { index: at + 1, id, count, currency: { id: money, count: price }, ...more },
    ]),
  );
/**
 * Without a type the limit is daily. Goods that get no limit at all have neither daycount nor type
 * in their row.
 */
const limit = (daycount: number, type = daily) => ({ daycount, type });
/**
 * Shares no field with limit, so the two can be spread into one row in either order.
 */
const lock = (kind: GoodsLock, value: number) => ({ unlocktype: [kind, value] });

/**
 * The last row sells 50 pieces for 300, once a month, and is locked behind arena rank 10; the one
 * before it asks for rank 100.
 */
export const ArenaStore: Sample<'ArenaStore'> = store(Grading, [
  [1001001, 100, 1, limit(5)],
  [200002, 60, 10, limit(5)],
  [1001002, 80, 2, limit(5)],
  [200003, 120, 5],
  [1001003, 60, 5],
  [1001010, 500, 1, limit(2, weekly)],
  [1001011, 2000, 1, { ...limit(1, weekly), ...lock(GoodsLock.ArenaRank, 100) }],
  [1001015, 300, 50, { ...limit(1, monthly), ...lock(GoodsLock.ArenaRank, 10) }],
]);

/** Everybody comes to them in time; only the rarest looks are for ingots alone. */
const looksForGold = looks
  .filter(({ quality }) => quality < 5)
  .map(({ item, quality }): Goods => [item, 50_000 * 3 ** (quality - 2), 1, limit(1)]);

/**
 * The looks cost three times as much with each quality: 50,000 at quality 2, 150,000 at 3 and
 * 450,000 at 4. Only the first five and the two bagua rows are written out, so a longer list of
 * trigrams or looks shifts the numbers of whatever comes after it.
 */
export const TreasureStore: Sample<'TreasureStore'> = store(gold, [
  [200001, 5000, 10, limit(10)],
  [200002, 8000, 5, limit(10)],
  [1002031, 60_000, 1, limit(3)],
  [1002032, 20_000, 2, { ...limit(5), ...lock(GoodsLock.OwnBosses, 20) }],
  [1002033, 50_000, 1, { ...limit(3), ...lock(GoodsLock.PublicBosses, 30) }],
  ...trigrams.map((_, place): Goods => [plateOf(place), 100_000, 1, limit(1)]),
  [baguaSand, 40_000, 5, limit(2)],
  [baguaToken, 50_000, 5, limit(2)],
  ...looksForGold,
  ...handbookCards.map((card): Goods => [relicOf(card), 10_000 * card.quality, 1, limit(1)]),
  ...swords.map((sword): Goods => [manualOf(sword), 2000 * sword.quality, 1, limit(5)]),
  ...skillBooks.map((book): Goods => [copyOf(book), 40_000 * book.quality, 1, limit(1, weekly)]),
  ...Object.values(growths).map(({ elixir }): Goods => [elixir, 30_000, 1, limit(1)]),
]);

/**
 * Paid with the same currency as WorldArenaStore and TournamentStore, so prices of an item in the
 * three compete: 1001001 costs 80 in each.
 */
export const ContestStore: Sample<'ContestStore'> = store(ArenaKing, [
  [1001001, 80, 1, limit(5)],
  [1001012, 400, 1, limit(3, weekly)],
  [1001057, 40, 10],
  [1001058, 300, 1, limit(3)],
  [1001127, 600, 1, limit(2, weekly)],
]);

/**
 * The list fills the numbers 1 to 6 and the rows by hand go on with 7 and 8, as store knows only
 * one currency. A seventh row in the list would get the key 7 and be replaced by the one below, so
 * the later rows must then move up.
 */
export const GeneralStore: Sample<'GeneralStore'> = {
  ...store(dismissal, [
    [1001002, 50, 1, limit(10)],
    [1001003, 100, 1, limit(20)],
    [1001001, 100, 1, { ...limit(5), ...lock(GoodsLock.GuildLevel, 2) }],
    [1001004, 200, 1, { ...limit(3), ...lock(GoodsLock.GuildLevel, 4) }],
    [1001010, 600, 1, limit(2)],
    [1001011, 3000, 1, limit(3, weekly)],
  ]),
  // Paid with lessons that no general needs any more.
  7: { index: 7, id: 1001005, count: 1, currency: { id: SoldierExp, count: 200_000 }, ...limit(5) },
  8: { index: 8, id: 1001003, count: 1, currency: { id: SoldierExp, count: 100_000 }, ...limit(10) },
};

/**
 * Four rows for gold come first, then two for byb and two for FriendCion. The same care is needed
 * as in GeneralStore: the list may hold four rows as long as the next key is 5.
 */
export const SundryStore: Sample<'SundryStore'> = {
  ...store(gold, [
    [200007, 30_000, 1, limit(2)],
    [200008, 40_000, 1, { ...limit(2), ...lock(GoodsLock.Materials, 10) }],
    [200009, 30_000, 1, { ...limit(2), ...lock(GoodsLock.Answers, 10) }],
    [200010, 50_000, 1, { ...limit(2), ...lock(GoodsLock.Escorts, 5) }],
  ]),
  5: { index: 5, id: 200001, count: 10, currency: { id: byb, count: 45 }, ...limit(10) },
  6: { index: 6, id: goldTicket, count: 1, currency: { id: byb, count: 28 }, ...limit(5) },
  7: { index: 7, id: 1001001, count: 1, currency: { id: FriendCion, count: 15 }, ...limit(2) },
  8: { index: 8, id: 200002, count: 10, currency: { id: FriendCion, count: 8 }, ...limit(5) },
};

/**
 * Weekly limits prevail here; 1001011 is held to one a month, and 1002021 has no limit.
 */
export const ConquestStore: Sample<'ConquestStore'> = store(gcldBox, [
  [1001001, 20, 1, limit(10, weekly)],
  [1002021, 4, 10],
  [1002022, 15, 1, limit(20, weekly)],
  [1001010, 120, 1, limit(2, weekly)],
  [1001011, 400, 1, limit(1, monthly)],
]);

/**
 * The fires cost 1250, 2500 and 6250 by grade. The factors cover three grades, so a fourth fire
 * would need its own factor or its price would be NaN.
 */
export const ExpeditionStore: Sample<'ExpeditionStore'> = store(gold, [
  [1001002, 12_000, 2, limit(5)],
  [1002011, 6000, 5, limit(5)],
  [1002012, 9000, 5, limit(5)],
  [1002013, 9000, 5],
  [1002014, 30_000, 1, limit(3)],
  [ironSand, 7500, 5, limit(5)],
  [elementPearl, 10_000, 5, limit(5)],
  [starIron, 5000, 1, limit(5)],
  [insight, 8000, 1, limit(3)],
  ...forgeFires.map((fire, grade): Goods => [fire, 1250 * [1, 2, 5][grade]!, 1, limit(10)]),
  [swordSand, 4000, 1, limit(10)],
]);

export const WorldArenaStore: Sample<'WorldArenaStore'> = store(ArenaKing, [
  [1001001, 80, 1, limit(10, weekly)],
  [1001002, 60, 2],
  [1001059, 100, 2, limit(10, weekly)],
  [1001011, 1500, 1, limit(1, weekly)],
]);

/**
 * The last row is the only one in these stores whose limit doesn't begin anew: 300 pieces for
 * 2000, once.
 */
export const TournamentStore: Sample<'TournamentStore'> = store(ArenaKing, [
  [1001001, 80, 1, limit(10, weekly)],
  [1002022, 120, 1, limit(10, weekly)],
  [1001010, 400, 1, limit(3, weekly)],
  [1001011, 1200, 1, limit(2, monthly)],
  [1001015, 2000, 300, limit(1, never)],
]);

/**
 * Two rows use one currency and the third another, under the next free key.
 */
export const FamousGeneralStore: Sample<'FamousGeneralStore'> = {
  ...store(GeneralThroneHero, [
    [1001010, 10, 1, limit(3, weekly)],
    [1001003, 20, 10],
  ]),
  3: { index: 3, id: 1001011, count: 1, currency: { id: TaleThroneHero, count: 10 }, ...limit(1, weekly) },
};

/**
 * What a shop shows of itself, apart from its index and the goods table it opens.
 */
interface Looks {
  name: string;
  icon: string;
  /** What its goods cost. */
  money: readonly number[];
  /**
   * When it is left out, the shop's row still has the key tips, with undefined as its value.
   */
  tips?: string;
  /** The go-to id of where that money is earned. */
  jump?: number;
}

/**
 * A currency gets type 0 if MONEYCONST_TO_ITEMCOFIG knows it and 1 if not. A jump of 0 counts as
 * none, so neither it nor its button is added. The button of the equipment shop is spread after
 * that of the jump and would win if the shop had both.
 */
const shop = (
  index: ShopType,
  instructions: ShopRow['instructions'],
  { name, icon, money, tips, jump = 0 }: Looks,
) => ({
  index,
  type: 1,
  instructions,
  moneytype: money.map((id) => ({ type: Number(!MONEYCONST_TO_ITEMCOFIG.has(id)), id })),
  storename: name,
  icon,
  banner: `ui_sd_banner_${index}`,
  ...(jump && { jump, btnIcon: 'ui_sd_btn_get' }),
  ...(index === ShopType.EN_SHOP_EQUIP && { btnIcon: 'ui_sd_btn_resolve' }),
  tips,
});

/**
 * The second shop is spread and then changed, because type and btnIcon can't be passed to the
 * helper. The order matters: its jump brings the "get" button, which the "recharge" one replaces
 * only by coming later.
 */
const rows: readonly ShopRow[] = [
  shop(ShopType.EN_SHOP_EQUIP, 'ZhuangBeiStore', {
    name: '神装商店',
    icon: 'ui_sd_icon_equip',
    money: [MoneyConst.JingZhuang],
    tips: '分解橙色装备可得精装',
  }),
  {
    ...shop(ShopType.EN_SHOP_YUANBAO, 'YuanBaoStore', {
      name: '元宝商城',
      icon: 'ui_sd_icon_ingots',
      money: [gold, yuanbao],
      jump: 101,
    }),
    type: 2,
    btnIcon: 'ui_sd_btn_recharge',
    tips: '特惠商品每日凌晨重置次数',
  },
  shop(ShopType.EN_SHOP_ARENA, 'ArenaStore', {
    name: '竞技商店',
    icon: 'ui_sd_icon_arena',
    money: [Grading],
    tips: '在竞技场挑战可得段位勋章',
    jump: 1033,
  }),
  shop(ShopType.EN_SHOP_ZHP, 'TreasureStore', {
    name: '珍宝商店',
    icon: 'ui_sd_icon_treasure',
    money: [gold, yuanbao],
    tips: '挑战首领可解锁更多珍宝',
  }),
  shop(ShopType.EN_SHOP_VLWS, 'ContestStore', {
    name: '比武商店',
    icon: 'ui_sd_icon_contest',
    money: [ArenaKing],
    tips: '在争霸赛中取胜可得王者积分',
  }),
  shop(ShopType.EN_SHOP_WJFJ, 'GeneralStore', {
    name: '武将商店',
    icon: 'ui_sd_icon_general',
    money: [dismissal, SoldierExp],
    tips: '遣散武将可得遣散令',
  }),
  shop(ShopType.EN_SHOP_ZAHOXIAN, 'SundryStore', {
    name: '杂货商店',
    icon: 'ui_sd_icon_sundry',
    money: [gold, byb, FriendCion],
    tips: '每日凌晨重置次数',
  }),
  shop(ShopType.EN_SHOP_GCLD, 'ConquestStore', {
    name: '攻城商店',
    icon: 'ui_sd_icon_conquest',
    money: [gcldBox],
    tips: '占领城池可得攻城宝匣',
  }),
  shop(ShopType.EN_SHOP_JMG, 'ExpeditionStore', {
    name: '远征商店',
    icon: 'ui_sd_icon_expedition',
    money: [gold, yuanbao],
    tips: '每日凌晨重置次数',
  }),
  shop(ShopType.EN_SHOP_ARENAWORLD, 'WorldArenaStore', {
    name: '天下商店',
    icon: 'ui_sd_icon_world',
    money: [ArenaKing],
  }),
  shop(ShopType.EN_SHOP_DFRANK, 'TournamentStore', {
    name: '巅峰商店',
    icon: 'ui_sd_icon_tournament',
    money: [ArenaKing],
    tips: '在巅峰赛中取胜可得王者积分',
  }),
  shop(ShopType.EN_SHOP_MINGJIANG, 'FamousGeneralStore', {
    name: '名将商城',
    icon: 'qxzl_mjsd',
    money: [GeneralThroneHero, TaleThroneHero],
  }),
];

/**
 * Keyed by the shop's index, so two shops with the same ShopType would leave only the later one.
 */
export const DuiYingStore: Sample<'DuiYingStore'> = Object.fromEntries(rows.map((row) => [row.index, row]));
export const StoreBaseConfig: Sample<'StoreBaseConfig'> = {
  commonShop: [ShopType.EN_SHOP_YUANBAO, ShopType.EN_SHOP_ZAHOXIAN, ShopType.EN_SHOP_ZHP, ShopType.EN_SHOP_ARENA],
  specialShop: [
    ShopType.EN_SHOP_MYSTERY,
    ShopType.EN_SHOP_YUANBAO,
    ShopType.EN_SHOP_EQUIP,
    ShopType.EN_SHOP_ZAHOXIAN,
    ShopType.EN_SHOP_MINGJIANG,
    ShopType.EN_SHOP_RECHARGE,
  ],
};

/** Goods of the mystery shop: what they cost, and what they cost elsewhere. */
const mysteries: [item: number, count: number, price: number, before: number, times: number][] = [
  [200001, 100, 250, 500, 3],
  [200002, 50, 300, 600, 3],
  [200003, 10, 240, 400, 2],
  [1001001, 5, 120, 150, 2],
  [1001002, 10, 420, 600, 2],
  [1001003, 20, 280, 400, 2],
  [1001010, 1, 80, 100, 1],
  [1001011, 1, 140, 280, 1],
  [1001012, 1, 190, 200, 1],
  [1001127, 1, 240, 300, 1],
  [2107, 20, 100, 200, 2],
  [2110, 10, 140, 200, 2],
  [1002011, 50, 150, 250, 2],
  [1002022, 5, 120, 150, 1],
  [1001059, 10, 200, 250, 1],
];

/**
 * Unlike the other stores, id is an object with a type. Both prices are in yuanbao: the first
 * offer gives 100 pieces for 250, shows 500 as the former price and has a frequency of 3. Offers
 * are numbered by position, as in store.
 */
export const MysterystoreListConfig: Sample<'MysterystoreListConfig'> = Object.fromEntries(
  mysteries.map(([id, count, price, before, frequency], at) => [
    at + 1,
    {
      index: at + 1,
      id: { type: 1, id },
      count,
      gold: { id: yuanbao, count: price },
      showgold: { id: yuanbao, count: before },
      frequency,
    },
  ]),
);
export const MysterystoreBaseConfig: Sample<'MysterystoreBaseConfig'> = {
  refresh1: 2,
  refresh2: [ingots(50)],
};
