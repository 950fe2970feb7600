/*
 * Sells goods from the configured store tables and cards of generals, and counts the deeds that
 * unlock goods. A cs_shop_buy request runs through buy, which finds the row, checks listing, lock
 * and limit, makes the exchange and then counts it; cards take the shorter path of buyCard.
 * Purchase counts carry the start of their period and are renewed when read, so no timer has to
 * reset them. After an answered request the deeds are counted, and the client hears of progress
 * that isNews lets through.
 */
import { ZhuangBeiStore } from '../../sample/tables/equipment';
import { PetShopConfig, YuanBaoStore } from '../../sample/tables/shop';
import * as stores from '../../sample/tables/stores';
import type { Table } from '../../src/config/tables';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { ShopType } from '../../src/shop/constants/shopTypes';
import { findLock, GoodsLock } from '../../src/shop/model/goodsLocks';
import type { StoreRow } from '../../src/shop/tables';
import { GuideIndexDef as Goal } from '../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature, RequestName } from '../game/feature';
import { newsFilter } from '../game/news';
import { type Player, slice } from '../game/Player';
import { exchange, item } from '../goods/trade';
import { standing } from './arena/standing';
import { character, levelOf, nobilityOf, vipOf } from './character';
import { weekOf } from './conquest/week';
import { countDeeds } from './deeds';
import { refuseCrowded } from './generals/army';
import { guildWith } from './guild/state';

const { DuiYingStore } = stores;
const tables = { ...stores, YuanBaoStore, ZhuangBeiStore };

/**
 * The shop's row names its table in instructions. An unknown shop gives an empty table, so the
 * lookup in buy finds nothing and is refused like an unknown number.
 */
function goodsIn(shopType: number): Table<StoreRow> {
  const row = DuiYingStore[shopType];
  return row ? tables[row.instructions] : {};
}

/** How often each of the goods was bought, by shop and number, in the period that began then. */
const purchases = slice('shopPurchases', (): Record<string, { count: number; since: number }> => ({}));

/** When the present period of a limit began. */
function periodOf({ server }: Player, type = 0): number {
  // Server time is in seconds and Date works in milliseconds, hence the factors of 1000. Day and
  // month begin by the local time zone of the process. Types other than 3, 4 and 5 give 0, so such
  // a count never starts anew.
  const date = new Date(server.time * 1000);
  if (type === 3) return date.setHours(0, 0, 0, 0) / 1000;
  if (type === 4) return weekOf(server.time);
  if (type === 5) return new Date(date.getFullYear(), date.getMonth()).getTime() / 1000;
  return 0;
}

/**
 * Returns the stored record itself, so that an increment by the caller is kept. A record from
 * another period is replaced: 4 bought on Wednesday under type 3 read as 0 on Thursday, because
 * the midnight differs.
 */
function boughtOf(player: Player, shopType: number, { index, type }: StoreRow): { count: number; since: number } {
  const own = purchases(player);
  const key = `${shopType}.${index}`;
  const since = periodOf(player, type);
  if (own[key]?.since !== since) own[key] = { count: 0, since };
  return own[key];
}

/** What goods ask for that only the server counts. */
const ownDeeds = slice('shopDeeds', (): Partial<Record<number, number>> => ({}));
const counted: Partial<Record<RequestName, GoodsLock>> = {
  cs_escort_perform: GoodsLock.Escorts,
  cs_answer_answer: GoodsLock.Answers,
};
/**
 * Kinds listed here are counted elsewhere and read with countDeeds; they must not also stand in
 * counted, whose numbers go to ownDeeds.
 */
const deeds: Partial<Record<GoodsLock, Goal>> = {
  [GoodsLock.OwnBosses]: Goal.GUIDE_60020,
  [GoodsLock.PublicBosses]: Goal.GUIDE_60030,
  [GoodsLock.Materials]: Goal.GUIDE_180002,
};
const recorded = [
  GoodsLock.Escorts,
  GoodsLock.Answers,
  GoodsLock.OwnBosses,
  GoodsLock.PublicBosses,
  GoodsLock.Materials,
];

/**
 * Kinds that match none of the tests are looked up as deeds, and a deed never counted reads as 0.
 */
function countOf(player: Player, lock: GoodsLock): number {
  if (lock === GoodsLock.Level) return levelOf(player.actor);
  if (lock === GoodsLock.GuildLevel) return guildWith(player)?.level ?? 0;
  if (lock === GoodsLock.ArenaRank) return standing(player).best;
  if (lock === GoodsLock.Vip) return vipOf(player.actor);
  if (lock === GoodsLock.Nobility) return nobilityOf(player.actor);
  const goal = deeds[lock];
  return goal ? countDeeds(player, goal) : (ownDeeds(player)[lock] ?? 0);
}

const isNews = newsFilter();

/**
 * Runs after each answered request, so isNews decides whether the records are worth a push.
 */
function tellDeeds(player: Player): void {
  const records = recorded.map((type) => ({ type, value: countOf(player, type) }));
  if (isNews(player, records)) player.push('sc_shop_buy_unlockdata', { records });
}

const week = 7 * 86_400;

function tellPurchases(player: Player): void {
  const shopdatas = Object.keys(DuiYingStore).map((key) => {
    const type = Number(key);
    const rows = Object.values(goodsIn(type)) as StoreRow[];
    // The end of the present week, for the one shop that reports a time of change; the others send
    // 0.
    const refreshTime = type === ShopType.EN_SHOP_ARENAWORLD ? weekOf(player.server.time) + week : 0;
    // The counts go out without the numbers of the goods, so their order must stay that of the
    // table's rows.
    return { type, refreshTime, datas: rows.map((row) => boughtOf(player, type, row).count) };
  });
  player.push('sc_shop_buy_update', { shopdatas });
}

/**
 * An entry of openLv is either a bare number, which is passed over, or a pair of kind and least
 * value. Kind 1 is the player's level and kind 2 the server's open day, so [1, 80] asks for level
 * 80. Other kinds count as 0. Every pair must be met, and a row without openLv is listed.
 */
function isListed(player: Player, { openLv = [] }: StoreRow): boolean {
  const reached = [0, levelOf(player.actor), player.server.openDay];
  return openLv.every((one) => typeof one === 'number' || (reached[one[0]] ?? 0) >= one[1]);
}

function buy(player: Player, shopType: number, index: number, times: number): void {
  const row = goodsIn(shopType)[index] ?? player.refuse('商品不存在');
  if (!isListed(player, row)) player.refuse('商品不存在');
  const lock = findLock(row.unlocktype, (kind) => countOf(player, kind));
  if (lock) player.refuse(lock.refusal);
  const bought = boughtOf(player, shopType, row);
  // A missing or zero daycount means no limit. With a daycount of 5 and 4 bought, one more passes
  // and two are refused. Zero and negative amounts pass this test, so it is exchange that has to
  // turn them away.
  if (row.daycount && bought.count + times > row.daycount) player.refuse('购买次数已达上限');
  const { currency, id, count = 1 } = row;
  // Price and goods are those of a single purchase, which exchange multiplies by times. The type 0
  // is a default that a type in currency overrides. The count below goes up after this, so a
  // refused exchange uses up nothing of the limit.
  exchange(player, [{ type: 0, ...currency }], [item(id, count)], times);
  bought.count += times;
  player.push('sc_shop_buy', { shopType, index, count: bought.count });
}

/** Cards of generals that were bought, by their number in the shop. */
const cards = slice('generalCards', (): Record<number, number> => ({}));

function tellCards(player: Player): void {
  const buyRecord = Object.entries(cards(player)).map(([id, times]) => ({ id: Number(id), times }));
  player.push('sc_shop_petshop_info', { idList: Object.keys(PetShopConfig).map(Number), buyRecord });
}

/**
 * Buys one card at a time against a limit that no code here resets. The limit and the room for
 * another general are checked before the exchange, so that a refusal costs nothing.
 */
function buyCard(player: Player, index: number): void {
  const { itemid, count: price, buycnt } = PetShopConfig[index] ?? player.refuse('商品不存在');
  const bought = cards(player)[index] ?? 0;
  if (bought >= buycnt) player.refuse('购买次数已达上限');
  refuseCrowded(player);
  exchange(player, [{ type: 0, ...price }], [item(itemid)]);
  cards(player)[index] = bought + 1;
  tellCards(player);
}

export const shop: Feature = {
  requests: {
    cs_shop_petshop_buy: (player, { index = 0 }) => buyCard(player, index),
    cs_shop_buy: (player, { shopType = 0, index = 0, buynum = 0 }) => buy(player, shopType, index, buynum),
  },

  answered(player, request) {
    const lock = request && counted[request];
    // Neither counted kind has a goal in deeds, so countOf reads the stored number back: 12
    // becomes 13.
    if (lock) ownDeeds(player)[lock] = countOf(player, lock) + 1;
    tellDeeds(player);
  },

  enter(player) {
    tellDeeds(player);
    tellPurchases(player);
    tellCards(player);
  },

  newDay: tellPurchases,

  veteran(player) {
    // Sets the number outright, so a repeated call leaves the same state.
    ownDeeds(player)[GoodsLock.Escorts] = 12;
    const { GeneralThroneHero, TaleThroneHero, gcldBox } = MoneyConst;
    Object.assign(character(player).money, { [GeneralThroneHero]: 60, [TaleThroneHero]: 25, [gcldBox]: 340 });
  },
};
