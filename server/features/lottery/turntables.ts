/*
 * Gives each player two turntables, with eight prizes each from a pool of their own, and the gifts
 * sold beside them. A spin pays tokens, draws among the prizes not yet won and passes them to
 * hold; they are claimed at once, or later if the client first shows the wheel. Every draw also
 * adds luck, which opens further rewards. Changes of prizes and gifts are counted by the day,
 * while luck and the prizes on the wheel stay. After most changes tell sends the whole state anew.
 */
import { prizes, turntableGifts, turntableTokens } from '../../../sample/lottery';
import { LuckyRoundProConfig, LuckyRoundTinyConfig as rules } from '../../../sample/tables/lottery';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import { BitUtil } from '../../../src/core/helpers/BitUtil';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { MONEYCONST_TO_ITEMCOFIG } from '../../../src/core/money/MoneyConst';
import { TurntableType } from '../../../src/shop/constants/TurntableType';
import type { Feature } from '../../game/feature';
import { type Player, perWorld, slice } from '../../game/Player';
import { dailySlice, nothingOwed, renewing } from '../../game/terms';
import { drawFrom, someOf } from '../../goods/luck';
import { give, ingots, item, pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { untaken } from '../mail/rest';
import { claim, hold } from './held';

/**
 * Both turntables hold their prizes under this one name, so a spin on either first gives out what
 * the other still holds.
 */
const wheel = '幸运转盘';
const slots = 8;
const [single, dozen] = [1, 12];
const { LuckTB, SeniorTB } = TurntableType;
const types = [LuckTB, SeniorTB];

/** Each turntable has half of all prizes. */
const half = prizes.length / 2;
/**
 * Prizes are numbered from 1, so number n is prizes[n - 1]. If there were 24, the first turntable
 * would have 1 to 12 and the second 13 to 24. This needs the two types to be neighbouring numbers.
 */
const poolOf = (type: number): number[] => Array.from({ length: half }, (_, at) => 1 + at + half * (type - LuckTB));

/**
 * The eight must differ: draw starts a new round only after eight wins, and with a double it would
 * run out of prizes before that.
 */
const pickPrizes = (type: number): number[] => someOf(poolOf(type), slots);

interface Turntable {
  prizes: number[];
  /** Those of them that were won. */
  won: number[];
  luck: number;
  /** A bit for each reward for luck that was taken, from bit 1. */
  taken: number;
}

const own = slice('turntables', (): Record<number, Turntable> => ({}));
/**
 * The prizes are picked at the first use and then kept, so that the player sees the same wheel
 * until he changes it.
 */
const ofType = (player: Player, type: number): Turntable =>
  (own(player)[type] ??= { prizes: pickPrizes(type), won: [], luck: 0, taken: 0 });

/** How often the prizes of each were changed today. */
const changes = dailySlice('turntableChanges', (): Record<number, number> => ({}), nothingOwed);

/** By gift, how often it was paid and taken, and the day that this belongs to. */
const gifts = renewing(
  slice('turntableGifts', () => ({ day: 0, counts: {} as Record<number, { paid: number; taken: number }> })),
  {
    // A new state has day 0, which is no open day from 1 on, so it too begins properly at its
    // first use.
    isOver: ({ day }, { server }) => day !== server.openDay,
    begin: (own, { server }) => Object.assign(own, { day: server.openDay, counts: {} }),
    owed: untaken('转盘礼包', { cs_luck_got_recharge_reward: turntableGifts.map(({ id: index }) => ({ index })) }),
  },
);
/**
 * Ask for this anew in each request: a new day replaces counts, and an object kept from before
 * would no longer be the player's.
 */
const giftsOf = (player: Player) => gifts(player).counts;

function tell(player: Player): void {
  const counts = giftsOf(player);
  player.push('sc_luck_round_info', {
    lucklist: types.map((type) => {
      const { prizes: roundlist, won: givenlist, luck: luckval, taken: rewardflag } = ofType(player, type);
      return { roundlist, givenlist, luckval, rewardflag, freecnt: changes(player)[type] ?? 0 };
    }),
    rechargeinfo: turntableGifts.map(({ id }) => {
      const { paid, taken } = counts[id] ?? { paid: 0, taken: 0 };
      return { index: id, count: paid, rewardcnt: taken };
    }),
  });
}

/** Who has won what, the latest first. */
const winners = perWorld('turntableWinners', (): Record<number, { name: string; itemid: number }[]> => ({}));
const mostWinners = 20;

function noteWinner({ server, actor }: Player, type: number, { type: kind, id }: RewardEntry): void {
  // Records name only items. A reward of kind 0 is money, so its id is turned into that of the
  // item that stands for it, if there is one.
  const itemid = kind === 0 ? (MONEYCONST_TO_ITEMCOFIG.get(id) ?? id) : id;
  winners(server)[type] = [{ name: actor.name, itemid }, ...(winners(server)[type] ?? [])].slice(0, mostWinners);
}

/**
 * This comes before any use of ofType, which would otherwise make and keep a turntable for
 * whatever number the client sends.
 */
function check(player: Player, type: number): void {
  if (!types.includes(type)) player.refuse('没有这个转盘');
  refuseLocked(player, DeblockingType.TYPE_1100);
}

/** Draws among the prizes that are left; after the last one all are there again. */
function draw(player: Player, type: number): number {
  const state = ofType(player, type);
  // The round is cleared by the next draw, not by the eighth, so the client can still show all
  // eight as won. A dozen from a new wheel wins all eight, then four of them again, and leaves
  // four in won.
  if (state.won.length >= slots) state.won = [];
  const left = state.prizes.filter((id) => !state.won.includes(id));
  const drawn = drawFrom(left.map((id) => [id, prizes[id - 1]![1]]));
  state.won.push(drawn);
  state.luck++;
  return drawn;
}

function spin(player: Player, type: number, count: number, isShown: boolean) {
  check(player, type);
  if (count !== single && count !== dozen) player.refuse('数量不足');
  // This comes before the draws, so a player without enough tokens changes neither won nor luck.
  pay(player, [item(turntableTokens[type - LuckTB]!.id, count)]);
  const drawn = Array.from({ length: count }, () => draw(player, type));
  const rewards = drawn.map((id) => prizes[id - 1]![0]);
  hold(player, wheel, rewards);
  // Only the last prize of a dozen is recorded; it is also the one where the wheel stops.
  noteWinner(player, type, rewards.at(-1)!);
  if (!isShown) {
    claim(player, wheel);
    // The state goes out after the reply. A spin that is shown sends no such push, and its reply
    // alone carries the new state.
    player.afterReply(() => tell(player));
  }
  const { prizes: shown, won: givenlist, luck: luckval } = ofType(player, type);
  // Places on the wheel count from 1, so the prize at position 2 of the list gives 3.
  return { ret: true, index: shown.indexOf(drawn.at(-1)!) + 1, givenlist, luckval, rewards };
}

/** Two wheels of prizes, and gifts for money that are sold beside them. */
export const turntables: Feature = {
  requests: {
    cs_luck_round_draw: (player, { lucktype = 0, count = 0, delay = 0 }) => spin(player, lucktype, count, delay === 1),
    cs_luck_got_round_reward: (player) => claim(player, wheel),
    cs_luck_round_refresh(player, { lucktype = 0 }) {
      check(player, lucktype);
      const isLucky = lucktype === LuckTB;
      const changed = changes(player)[lucktype] ?? 0;
      const price = isLucky ? rules.rushdcost1 : rules.rushdcost2;
      // The count is taken before this change. With two free changes, the first two find 0 and 1
      // and cost nothing, and the third finds 2 and pays.
      if (changed >= (isLucky ? rules.freetimes1 : rules.freetimes2)) pay(player, [ingots(price.count)]);
      changes(player)[lucktype] = changed + 1;
      // Luck and the rewards taken for it are left alone, so new prizes do not set the player
      // back.
      Object.assign(ofType(player, lucktype), { prizes: pickPrizes(lucktype), won: [] });
      tell(player);
    },
    cs_luck_round_got_pro_reward(player, { lucktype = 0, index = 0 }) {
      check(player, lucktype);
      const state = ofType(player, lucktype);
      const row = LuckyRoundProConfig[lucktype]?.[index] ?? player.refuse('没有可领取的奖励');
      // The index serves both as the key of the row and as the number of its bit.
      if (state.luck < row.value || BitUtil.Has(state.taken, index)) player.refuse('没有可领取的奖励');
      give(player, row.item);
      state.taken = BitUtil.Set(state.taken, index, true);
      tell(player);
    },
    cs_luck_round_get_records(player, { lucktype = 0 }) {
      player.push('sc_luck_round_records', { recordlist: winners(player.server)[lucktype] ?? [] });
    },
    cs_luck_got_recharge_reward(player, { index = 0 }) {
      const counts = giftsOf(player)[index];
      const gift = turntableGifts.find(({ id }) => id === index) ?? player.refuse('没有这个礼包');
      // The difference between paid and taken is what is still owed, so a gift bought twice can be
      // taken twice.
      if (!counts || counts.taken >= counts.paid) player.refuse('请先购买礼包');
      give(player, gift.reward);
      counts.taken++;
      tell(player);
    },
  },

  paid(player, payId) {
    const gift = turntableGifts.find((one) => one.payId === payId);
    if (!gift) return false;
    const counts = (giftsOf(player)[gift.id] ??= { paid: 0, taken: 0 });
    // Past the day's limit the payment is not accepted here, and false is returned as for a
    // payment that belongs to something else.
    if (counts.paid >= gift.count) return false;
    counts.paid++;
    tell(player);
    return true;
  },

  enter: tell,
  newDay: tell,

  veteran(player) {
    Object.assign(ofType(player, LuckTB), { luck: 87, taken: 0b10 });
    // The won prizes are taken from the wheel itself, as draw tells what is left by comparing the
    // two lists.
    ofType(player, LuckTB).won = ofType(player, LuckTB).prizes.slice(2, 4);
    giftsOf(player)[turntableGifts[0]!.id] = { paid: 1, taken: 0 };
    give(
      player,
      turntableTokens.map(({ id }) => item(id, 15)),
    );
    const names = ['云飞', '慕容晚晴如霜', '赵烈', '诸葛定国虎啸', '婉清', '司马龙城风霆', '武毅'];
    winners(player.server)[LuckTB] = names.map((name, at) => ({
      name,
      itemid: prizes[at]![0].type ? prizes[at]![0].id : 102,
    }));
    tell(player);
  },
};
