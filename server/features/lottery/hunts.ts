/*
 * Keeps, for each player and type of hunt, the number of draws, the rewards taken for them and the
 * time of the next free draw. A hunt is checked, priced and drawn first, then paid and given in
 * one exchange, and only after that counted. That count is what takeHuntReward measures its stages
 * by and what huntRecord reports. The privilege belongs to one type alone and goes into its price.
 */
import { hunts, type Lot } from '../../../sample/lottery';
import { LuckBaseConfig, LuckTypeConfig } from '../../../sample/tables/recruiting';
import { BitUtil } from '../../../src/core/helpers/BitUtil';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { NewTreasureType } from '../../../src/shop/constants/NewTreasureType';
import { huntPrice } from '../../../src/shop/lottery/hunt/huntRules';
import { type Player, slice } from '../../game/Player';
import { drawFrom } from '../../goods/luck';
import { canPay, exchange, give, item } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { deliver } from '../mail/deliver';
import { recharges } from '../recharges';

/** Treasure hunts use the requests of recruiting, which `recruiting` handles. */

const [single, ten] = [1, 10];
/** This one has a privilege, which is sold for money. */
export const privileged = NewTreasureType.DUNSHU_12;

const lotsOf = new Map<number, readonly Lot[]>(hunts.map(({ type, lots }) => [type, lots]));
export const huntTypes: readonly number[] = [...lotsOf.keys()];
export const isHunt = (type: number): boolean => lotsOf.has(type);

interface Hunt {
  draws: number;
  /** A bit for each reward that was taken, from bit 1. */
  taken: number;
  /** When the next draw for nothing comes, in server seconds. */
  free: number;
}

const own = slice('hunts', () => ({ isPrivileged: false, byType: {} as Record<number, Hunt> }));
const huntOf = (player: Player, type: number): Hunt => (own(player).byType[type] ??= { draws: 0, taken: 0, free: 0 });
const isCheap = (player: Player, type: number): boolean => type === privileged && own(player).isPrivileged;

/** The time of the next free draw, for kinds that have none. */
const never = 0x7fffffff;

export function huntRecord(player: Player, type: number) {
  const { draws, taken, free } = huntOf(player, type);
  return {
    lucktype: type,
    stage: 1,
    rewardflag: taken,
    freetime: LuckTypeConfig[type]?.cd ? free : never,
    score: draws,
    luckcnt: draws,
    prioritystatus: isCheap(player, type),
  };
}

/** Pays, draws, and gives what was drawn. */
export function hunt(player: Player, type: number, count: number): RewardEntry[] {
  // The type must be one that isHunt accepts, since neither its row nor its lots are checked here.
  const row = LuckTypeConfig[type]!;
  if (count !== single && count !== ten) player.refuse('数量不足');
  refuseLocked(player, row.openid ?? 0);
  const state = huntOf(player, type);
  // Only a single draw can be free, and only for a type with a waiting time. A new record has free
  // at 0, so its first single draw costs nothing.
  const isFree = count === single && row.cd !== undefined && state.free <= player.server.time;
  const hasTokens = canPay(player, [row.drawcost!], count);
  const price = huntPrice(row, count, { hasTokens, isPrivileged: isCheap(player, type) });
  const drawn = Array.from({ length: count }, () => drawFrom(lotsOf.get(type)!));
  // The counters change only after this, so a hunt that is refused here leaves the draws and the
  // free time as they were.
  exchange(player, isFree ? [] : [price!], drawn);
  state.draws += count;
  // The wait runs from now, not from when the last one ended, so free draws that were not used do
  // not add up.
  if (isFree) state.free = player.server.time + row.cd!;
  return drawn;
}

export function takeHuntReward(player: Player, type: number, stage: number): void {
  const state = huntOf(player, type);
  // Stages count from 1, so stage 1 is the first entry, while its bit is bit 1. A type or stage
  // without an entry gets no reward and is refused below.
  const [score = Infinity, reward] = LuckBaseConfig[`comreward${type as NewTreasureType}`]?.[stage - 1] ?? [];
  if (!reward || state.draws < score || BitUtil.Has(state.taken, stage)) player.refuse('没有可领取的奖励');
  // For the privileged type the draws are not enough: the player must also have recharged a
  // certain total.
  if (type === privileged && recharges(player).total < (LuckBaseConfig.rewardCondition2 ?? 0)) {
    player.refuse(LuckBaseConfig.rewardConditionDesc2 ?? '累计充值不足');
  }
  give(player, [reward]);
  state.taken = BitUtil.Set(state.taken, stage, true);
}

/** Answers whether this was bought. It cannot be bought twice. */
export function sellPrivilege(player: Player, payId: number): boolean {
  // False also answers for payments that belong to other goods.
  if (payId !== LuckBaseConfig.dunshuPriRechargeId || own(player).isPrivileged) return false;
  own(player).isPrivileged = true;
  const rewards = LuckBaseConfig.dunshuPriReward ?? [];
  deliver(player.server, player.actor, { title: '寻踪特权', text: '您已激活寻踪特权，奖励请查收。', rewards });
  return true;
}

export function beVeteranHunter(player: Player): void {
  const { byType } = own(player);
  byType[8] = { draws: 28, taken: 0, free: 0 };
  // The bits 0b110 mark stages 1 and 2 as taken, and the next free draw is two hours away.
  byType[12] = { draws: 47, taken: 0b110, free: player.server.time + 7200 };
  byType[13] = { draws: 105, taken: 0b111110, free: 0 };
  for (const { token } of hunts.slice(0, 3)) give(player, [item(token.id, 12)]);
}
