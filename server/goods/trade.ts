import { ItemConfig } from '../../sample/tables/items';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { MONEYCONST_TO_ITEMCOFIG } from '../../src/core/money/MoneyConst';
import { takesRoom } from '../../src/items/constants/stores';
import { amountOf, changeMoney } from '../features/actor';
import type { Player } from '../game/Player';
import { freeCells, isPiece, itemCount, kindOf, putItem, removeItem } from './bag';

export { coins, experience, ingots, item, lessons } from '../../sample/entries';

const currencyItems = new Map([...MONEYCONST_TO_ITEMCOFIG].map(([currency, item]) => [item, currency]));
/** A currency that is counted in the bag. */
const isInBag = (currency: number) => Boolean(ItemConfig[currency]) && !MONEYCONST_TO_ITEMCOFIG.has(currency);

/** Turns items that stand for a currency into that currency, unless it is kept in the bag. */
function settle({ type, id, count, add }: RewardEntry): RewardEntry {
  const money = type === 0 ? id : currencyItems.get(id);
  if (money !== undefined && !isInBag(money)) return { type: 0, id: money, count };
  return { type: 1, id, count, ...(add && { add }) };
}

/** So many times the goods, each kind once. */
export function sumUp(goods: readonly RewardEntry[], times = 1): RewardEntry[] {
  const sums = new Map<string, RewardEntry>();
  for (const one of goods) {
    const { count, ...kind } = settle(one);
    const key = `${kind.type}.${kind.id}.${kind.add}`;
    const sum = sums.get(key) ?? { ...kind, count: 0 };
    sum.count += count * times;
    sums.set(key, sum);
  }
  return [...sums.values()].filter(({ count }) => count);
}

const isCount = (count: number) => Number.isSafeInteger(count) && count > 0;

/** What the player has too little of. */
function findMissing(player: Player, costs: readonly RewardEntry[]): RewardEntry | undefined {
  const owned = ({ type, id }: RewardEntry) => (type === 0 ? amountOf(player, id) : itemCount(player, id));
  return costs.find((cost) => owned(cost) < cost.count);
}

export const canPay = (player: Player, costs: readonly RewardEntry[], times = 1): boolean =>
  !findMissing(player, sumUp(costs, times));

function refuseMissing(player: Player, costs: readonly RewardEntry[]): void {
  const missing = findMissing(player, costs);
  if (!missing) return;
  const { type, id } = missing;
  if (type === 0) player.refuse(`${ItemConfig[MONEYCONST_TO_ITEMCOFIG.get(id) ?? id]?.name ?? '货币'}不足`);
  player.refuse(`${ItemConfig[id]?.name ?? '物品'}数量不足`);
}

export function hasRoomFor(player: Player, goods: readonly RewardEntry[], times = 1): boolean {
  const needed = sumUp(goods, times).filter(({ type, id }) => type === 1 && takesRoom(kindOf(id)));
  return (
    !needed.length || needed.reduce((sum, { id, count }) => sum + (isPiece(id) ? count : 1), 0) <= freeCells(player)
  );
}

function refuseFull(player: Player, goods: readonly RewardEntry[]): void {
  if (!hasRoomFor(player, goods)) player.refuse('背包满了');
}

/** Refuses for the first thing that is missing; otherwise takes everything. */
export function pay(player: Player, costs: readonly RewardEntry[], times = 1): void {
  exchange(player, costs, [], times);
}

/** Refuses when the bag is too full for all of it; otherwise gives everything. */
export function give(player: Player, goods: readonly RewardEntry[], times = 1): void {
  exchange(player, [], goods, times);
}

/** Costs for goods, both so many times: all of it, or nothing and the reason. */
export function exchange(
  player: Player,
  costs: readonly RewardEntry[],
  goods: readonly RewardEntry[],
  times = 1,
): void {
  const [paid, given] = [sumUp(costs, times), sumUp(goods, times)];
  // Clients say how many times, so it may be anything.
  if (!isCount(times) || ![...paid, ...given].every(({ count }) => isCount(count))) player.refuse('数量不足');
  if (player.gathered) {
    if (paid.length) player.refuse('请先进入游戏');
    player.gathered.push(...given);
    return;
  }
  refuseMissing(player, paid);
  refuseFull(player, given);
  const unknown = given.find(({ type, id }) => type === 1 && !ItemConfig[id]);
  if (unknown) throw new Error(`there is no item ${unknown.id}`);
  for (const { type, id, count } of paid) {
    if (type === 0) changeMoney(player, id, -count);
    else removeItem(player, id, count);
  }
  for (const { type, id, count, add } of given) {
    if (type === 0) changeMoney(player, id, count);
    else putItem(player, id, count, 1, add);
  }
  if (paid.length) player.server.notePayment();
}
