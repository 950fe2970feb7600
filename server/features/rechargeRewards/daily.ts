/*
 * Pays for what a player recharges within a day: one reward for reaching a daily amount, and for
 * each sum in the table one for today and one for the number of days that reached it. Amounts and
 * day counts come from `recharges`; only what was taken is kept here. Today's claims lie in a
 * daily slice, while those for many days are remembered by the count at which they were taken. The
 * state is told on entering, on a new day and after answers, through a filter.
 */
import { ingotsForYuan } from '../../../sample/payTiers';
import { DayRechargeConfig } from '../../../sample/tables/rechargeRewards';
import { WelfareBaseConfig } from '../../../sample/tables/welfare';
import type { Feature, PushBody } from '../../game/feature';
import { newsFilter } from '../../game/news';
import { type Player, slice } from '../../game/Player';
import { dailySlice } from '../../game/terms';
import { give } from '../../goods/trade';
import { eachOf, untaken } from '../mail/rest';
import { countRechargeDays, rechargedOn } from '../recharges';

/**
 * The values of `optype` in a request.
 */
const [forDays, forToday] = [0, 1];

/** Today's rewards that were taken: the one for the first recharge, and those of sums by their ids. */
const today = dailySlice(
  'dailyRecharge',
  () => ({ hasTaken: false, sums: [] as number[] }),
  untaken('每日充值奖励', {
    cs_recharge_got_daily_recharge_reward: [{}],
    cs_welfare_daily_recharge_reward: [forToday, forDays].flatMap((optype) =>
      eachOf(DayRechargeConfig, (id) => ({ id, optype })),
    ),
  }),
);

/** By sum: for how many days of recharging it the last reward was taken. */
const combos = slice('dailyRechargeDays', (): Record<number, number> => ({}));

const ingotsToday = (player: Player) => rechargedOn(player) * ingotsForYuan;

const stateOf = (player: Player): PushBody<'sc_recharge_dailyrechare'> => ({
  dailyrechare: rechargedOn(player),
  dailyrechareyb: ingotsToday(player),
  dailyrecharerec: Number(today(player).hasTaken),
});

const isTaken = 2;

/** What has become of each sum, in their order. */
const stateOfSums = (player: Player) =>
  Object.entries(DayRechargeConfig).map(([id, row]) => {
    // `reward` compares the count of the last claim with the present one, so it falls back to 0
    // once another day counts. Without a claim it is 0 even at 0 days, as undefined equals no
    // number.
    const daycnt = countRechargeDays(player, row!.recharge);
    return {
      daycnt,
      reward: Number(combos(player)[Number(id)] === daycnt),
      dayreward: today(player).sums.includes(Number(id)) ? isTaken : 0,
    };
  });

const isNews = newsFilter();

function tellNews(player: Player): void {
  const state = stateOf(player);
  if (isNews(player, state)) player.push('sc_recharge_dailyrechare', state);
}

/**
 * `refuse` ends the request, so the checks must all come before `give`. The claim is noted last:
 * should `give` throw, it stays open.
 */
function takeForToday(player: Player, id: number): void {
  const row = DayRechargeConfig[id] ?? player.refuse('奖励不存在');
  const { sums } = today(player);
  if (sums.includes(id)) player.refuse('奖励已领取');
  if (rechargedOn(player) < row.recharge) player.refuse('今日充值不足');
  give(player, row.reward);
  sums.push(id);
}

/** The reward for many days is there on the day that completes them. */
function takeForDays(player: Player, id: number): void {
  const row = DayRechargeConfig[id] ?? player.refuse('奖励不存在');
  const days = countRechargeDays(player, row.recharge);
  // The count must match exactly. A reward for 3 days can no longer be taken once a fourth day has
  // reached the sum.
  const [, reward] = row.rewardcombo.find(([needed]) => needed === days) ?? player.refuse('没有可领取奖励');
  // Only a claim at this same count blocks: one taken at 1 day does not stand in the way of
  // another at 3.
  if (combos(player)[id] === days) player.refuse('奖励已领取');
  give(player, [reward]);
  combos(player)[id] = days;
}

/** Rewards for what is recharged within a day. */
export const dailyRecharges: Feature = {
  enter: tellNews,
  newDay: tellNews,
  answered: tellNews,
  welfare: (player) => ({ dailyrecharge: rechargedOn(player), dailyrginfos: stateOfSums(player) }),

  requests: {
    cs_recharge_got_daily_recharge_reward(player) {
      if (today(player).hasTaken) player.refuse('奖励已领取');
      // Compared in ingots, unlike the sums of the table, which are in yuan.
      if (ingotsToday(player) < WelfareBaseConfig.dailychargeval) player.refuse('今日充值不足');
      give(player, WelfareBaseConfig.dailychargereward ?? []);
      today(player).hasTaken = true;
    },
    cs_welfare_daily_recharge_reward(player, { id = 0, optype }) {
      // Everything but 1 goes to the reward for many days, a missing `optype` included.
      (optype === forToday ? takeForToday : takeForDays)(player, id);
    },
  },
};
