/*
 * Handles draws for generals and hands treasure hunts over to their own module. The pools of
 * weighted lots are built once from the tables and shared by all players, while score, rewards
 * taken and the count of draws are kept per player. A draw is priced, picked, checked for room and
 * paid before anything is handed out or counted, so the order of steps in `draw` matters. Whatever
 * changes a player's record is followed by a push that tells the client.
 */
import { luckyRecruiting } from '../../sample/dungeons/events';
import { anybody } from '../../sample/generals/recruiting';
import { ItemConfig } from '../../sample/tables/items';
import { LuckBaseConfig, LuckRewardshowConfig, LuckStageConfig, LuckTypeConfig } from '../../sample/tables/recruiting';
import { BitUtil } from '../../src/core/helpers/BitUtil';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { ItemType } from '../../src/items/constants/itemKinds';
import { GuideIndexDef } from '../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { kindOf, putItem } from '../goods/bag';
import { drawFrom } from '../goods/luck';
import { canPay, exchange, give, hasRoomFor, item } from '../goods/trade';
import { isRunning } from './activities';
import { amountOf } from './actor';
import { noteDeed } from './deeds';
import { army, refuseCrowded } from './generals/army';
import { leftOf } from './generals/returns';
import {
  beVeteranHunter,
  hunt,
  huntRecord,
  huntTypes,
  isHunt,
  privileged,
  sellPrivilege,
  takeHuntReward,
} from './lottery/hunts';

/** Something that can be drawn. */
interface Lot {
  reward: RewardEntry;
  star: number;
  weight: number;
}

const best = 5;
const [single, ten] = [1, 10];
/** Kinds of draws that bring anybody, and what each draw of them adds to the score. */
const scores: Readonly<Record<number, number>> = { 1: 1, 9: 4, 2: 10 };
/**
 * For the kinds that `scores` leaves out, such as those of the camps.
 */
const campScore = 8;
/** The camp of the generals, by kind of draw. */
const camps: Readonly<Record<number, number>> = { 4: 1, 5: 2, 6: 3, 7: 4, 11: 5 };
/**
 * Takes the place of a star, so that these rows have an entry of their own in `probability`. As it
 * is neither 5 nor at most 3, they count neither as the best nor as spare.
 */
const fragments = 100;

/**
 * The tables give a chance for each star, not for each item, so all lots of a star share it
 * evenly: with a chance of 10 and four lots, each weighs 2.5. A star without a chance weighs 0.
 * Rewards are looked up by camp, but chances by kind of draw.
 */
function lotsOfCamp(type: number, camp: number): Lot[] {
  const all = (LuckRewardshowConfig[camp] ?? []).map(({ item: id, count = 1, type2 }) => {
    const star = type2 === 2 ? fragments : (ItemConfig[id]?.star ?? 0);
    return { reward: item(id, count), star };
  });
  const chances = LuckStageConfig[type]?.probability ?? {};
  return all.map((lot) => {
    const alike = all.filter(({ star }) => star === lot.star).length;
    return { ...lot, weight: (chances[lot.star] ?? 0) / alike };
  });
}

const lots: Readonly<Record<number, readonly Lot[]>> = {
  ...Object.fromEntries(
    anybody.map(({ type, chances }) => [
      type,
      chances.map(({ id, star, rate }) => ({ reward: item(id), star, weight: rate })),
    ]),
  ),
  ...Object.fromEntries(Object.entries(camps).map(([type, camp]) => [type, lotsOfCamp(Number(type), camp)])),
};

/** An activity makes one kind of draws luckier: there the best come twice as often. */
const [luckyType, luck] = [2, 2];

/**
 * Luckier lots are copies, because `lots` serves every player and must stay as it is when the
 * activity ends.
 */
function poolOf({ server }: Player, type: number): readonly Lot[] {
  const pool = lots[type] ?? [];
  if (type !== luckyType || !isRunning(server, luckyRecruiting)) return pool;
  return pool.map((lot) => (lot.star === best ? { ...lot, weight: luck * lot.weight } : lot));
}

const pick = (from: readonly Lot[]): Lot => drawFrom(from.map((lot) => [lot, lot.weight]));

/** The card of a general, as this kind of draw brings them. */
export const drawCard = (type: number): RewardEntry => pick(lots[type] ?? []).reward;

const recruits = slice('recruiting', () => ({
  score: 0,
  /** A bit for each reward that was taken. */
  taken: 0,
  /** By kind of draw: how often, and when the next one is free. */
  draws: {} as Record<number, { count: number; freetime: number }>,
}));

/**
 * The record is created on first use and returned itself, so callers change it in place. A
 * freetime of 0 has already passed, which makes the first draw free where the kind has a `cd`.
 */
function drawsOf(player: Player, type: number) {
  const { draws } = recruits(player);
  draws[type] ??= { count: 0, freetime: 0 };
  return draws[type];
}

/**
 * Score and flags stay 0 here for draws of generals: all those kinds share one score, which is
 * sent beside the records.
 */
const recordOf = (player: Player, type: number) => {
  if (isHunt(type)) return huntRecord(player, type);
  const { count, freetime } = drawsOf(player, type);
  return { lucktype: type, stage: 1, rewardflag: 0, freetime, score: 0, luckcnt: count };
};

function tell(player: Player, type: number): void {
  const { score, taken } = recruits(player);
  player.push('sc_one_luck_info', { luck_info: recordOf(player, type), score, rewardflag: taken });
}

/** Tokens come first; without enough of them some draws take money. */
function priceOf(player: Player, type: number, count: number): readonly RewardEntry[] {
  const { drawcost, money, tenmoney, cd } = LuckTypeConfig[type] ?? {};
  if (!drawcost) player.refuse('未开启');
  // Only a single draw can be free, and only of a kind with a `cd`. The empty price is also the
  // sign by which `draw` knows that the wait starts again.
  if (cd && count === single && drawsOf(player, type).freetime <= player.server.time) return [];
  const tokens = { ...drawcost, count: drawcost.count * count };
  // Money prices are for the whole draw, so ten have their own and nothing is multiplied. A kind
  // without a money price falls back to the tokens, so that the refusal names what is lacking.
  return [canPay(player, [tokens]) ? tokens : ((count === ten ? tenmoney : money) ?? tokens)];
}

/** Whether it is a lesser general, and one whom the player knows already. */
function isSpare(player: Player, { reward, star }: Lot): boolean {
  return star <= 3 && army(player).known[ItemConfig[reward.id]?.relationid ?? 0] !== undefined;
}

/** Sends what was drawn, which the client shows. */
function announce(player: Player, type: number, count: number, rewards: RewardEntry[]): void {
  tell(player, type);
  player.push('sc_luck_ret', { luck_type: type, drawtype: 0, drawcnt: count, rewards });
}

function draw(player: Player, type: number, count: number, isSparing: boolean): void {
  // Camps allow single draws only.
  if (count !== single && (count !== ten || type in camps)) player.refuse('数量不足');
  const price = priceOf(player, type, count);
  // Without a dropcount no draw is certain: the remainder of a finite number divided by Infinity
  // is the number itself, and that is at least 1 here.
  const { cd = 0, dropcount = Infinity } = LuckTypeConfig[type] ?? {};
  const pool = poolOf(player, type);
  const own = drawsOf(player, type);
  const drawn = Array.from({ length: count }, (_, at) => {
    // `own.count` rises only after payment, so the position in the batch is added. With a
    // dropcount of 10 and one draw made before, the lot at index 8 is the tenth: 1 + 8 + 1.
    const isCertain = (own.count + at + 1) % dropcount === 0;
    return pick(isCertain ? pool.filter(({ star }) => star === best) : pool);
  });
  // Spare are only generals known before this draw. If a new one comes twice in a batch, both
  // cards are kept.
  const sentOn = isSparing ? drawn.filter((lot) => isSpare(player, lot)) : [];
  const kept = drawn.filter((lot) => !sentOn.includes(lot)).map(({ reward }) => reward);
  // Cards need room in the army as well as in the bag. Both checks come before the payment, so
  // that a refused draw costs nothing.
  refuseCrowded(player, kept.filter(({ id }) => kindOf(id) === ItemType.HERO_ITEM).length);
  if (!hasRoomFor(player, kept)) player.refuse('背包满了');
  const left = sentOn.flatMap(({ reward, star }) => leftOf(ItemConfig[reward.id]?.relationid ?? 0, star));
  exchange(player, price, left);
  // Without the usual tip: a window shows them one by one.
  for (const { id, count: amount } of kept) putItem(player, id, amount, 0);
  own.count += count;
  noteDeed(player, GuideIndexDef.GUIDE_1052, count);
  // A draw that was paid for leaves a running wait as it is.
  if (!price.length) own.freetime = player.server.time + cd;
  recruits(player).score += count * (scores[type] ?? campScore);
  announce(
    player,
    type,
    count,
    drawn.map(({ reward }) => reward),
  );
}

function takeReward(player: Player, type: number, stage: number): void {
  const own = recruits(player);
  // Stages count from 1, rows from 0. A stage without a row gets a score of Infinity and no
  // reward, and is refused below.
  const [score = Infinity, reward] = LuckBaseConfig.luckreward[stage - 1] ?? [];
  if (type !== 1 || !reward || own.score < score || BitUtil.Has(own.taken, stage)) player.refuse('没有可领取的奖励');
  give(player, [reward]);
  // The bit has the number of the stage itself, so bit 0 stays unused.
  own.taken = BitUtil.Set(own.taken, stage, true);
  tell(player, type);
}

/** Draws that bring generals, and treasure hunts. */
export const recruiting: Feature = {
  requests: {
    cs_luck_draw(player, { lucktype = 0, drawcnt = 0, auto = false }) {
      // The hunt runs while the arguments are evaluated, so the record that `announce` sends
      // already includes it.
      if (isHunt(lucktype)) announce(player, lucktype, drawcnt, hunt(player, lucktype, drawcnt));
      else draw(player, lucktype, drawcnt, auto);
    },
    cs_luck_got_total_reward(player, { lucktype = 0, index = 0 }) {
      if (!isHunt(lucktype)) return takeReward(player, lucktype, index);
      takeHuntReward(player, lucktype, index);
      tell(player, lucktype);
    },
  },

  enter(player) {
    const { score, taken } = recruits(player);
    const luck_list = [...Object.keys(lots).map(Number), ...huntTypes].map((type) => recordOf(player, type));
    player.push('sc_luck_info_list', {
      luck_list,
      luckpoint: amountOf(player, MoneyConst.Medal),
      score,
      rewardflag: taken,
    });
  },

  paid(player, payId) {
    const isSold = sellPrivilege(player, payId);
    if (isSold) tell(player, privileged);
    return isSold;
  },

  veteran(player) {
    // Bits 1 and 2: the first two rewards are taken.
    Object.assign(recruits(player), { score: 180, taken: 0b110 });
    beVeteranHunter(player);
  },
};
