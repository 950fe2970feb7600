/*
 * Lets a player pay today for tasks left undone yesterday, either one task a number of times or
 * every open one at once for experience. Both ways ask leftOf how many times remain, charge the
 * price of the level band that bandOf finds, and then raise the found counts, which lowers what
 * leftOf gives next. Experience goes into the same medal that today's tasks fill, while resources
 * are handed over together with the payment.
 */
import { DailyLevelRetrieveConfig, DailyProgressConfig, DailyRetrieveConfig } from '../../../sample/tables/daily';
import { retrieveBand } from '../../../src/boss/daily/bands';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { exchange, pay } from '../../goods/trade';
import { levelOf } from '../character';
import { dailyPlay, missedOf } from './own';

const [forResources, forExperience] = [1, 2];
const ingots = 2;
/** Brings experience only. */
const taskWithoutResources = 8;

const bandOf = (player: Player, task: number, costType: number, kind: number) =>
  retrieveBand({ DailyRetrieveConfig, DailyLevelRetrieveConfig }, levelOf(player.actor), task, costType, kind);

/**
 * Resources and experience are counted apart, so making up for a task in one kind leaves its times
 * in the other kind open.
 */
const foundOf = (player: Player, kind: number) => {
  const own = dailyPlay(player);
  return kind === forExperience ? own.foundExp : own.foundItems;
};

/** How often a task can still be made up for. */
function leftOf(player: Player, task: number, kind: number): number {
  const { offer, yesterday } = dailyPlay(player);
  if (!offer) return 0;
  const { maxtimes = 0 } = DailyProgressConfig[task] ?? {};
  // With maxtimes 5, three done yesterday and one already made up for, one time is left.
  return maxtimes - (yesterday[task] ?? 0) - (foundOf(player, kind)[task] ?? 0);
}

function retrieve(player: Player, task: number, costType: number, kind: number, times: number) {
  const band = bandOf(player, task, costType, kind);
  const hasNone = kind === forResources && task === taskWithoutResources;
  // A request without a number arrives here with times 0 and is refused like one that asks for too
  // many.
  if (!band || hasNone || times < 1 || times > leftOf(player, task, kind)) return player.refuse('没有可找回的次数');
  exchange(player, band.cost, kind === forResources ? band.res : [], times);
  const { medal } = dailyPlay(player);
  const found = foundOf(player, kind);
  const experience = kind === forExperience ? times * (DailyProgressConfig[task]!.exp ?? 0) : 0;
  // Counted after the exchange, so a refused payment uses up none of the times.
  found[task] = (found[task] ?? 0) + times;
  medal.exp += experience;
  return { ret: true, exp: medal.exp, activityNo: task, num: found[task], findType: kind, findExpNum: experience };
}

function retrieveAll(player: Player) {
  const missed = Object.values(DailyProgressConfig).flatMap((row) => {
    // Rows with nothing left or without a band for the player's level drop out here, so the price
    // and the experience below cover the same tasks.
    const times = row ? leftOf(player, row.id, forExperience) : 0;
    const band = row && times > 0 && bandOf(player, row.id, ingots, forExperience);
    return band ? { id: row.id, times, exp: times * (row.exp ?? 0), cost: band.cost[0]! } : [];
  });
  if (!missed.length) player.refuse('没有可找回的次数');
  pay(
    player,
    missed.map(({ cost, times }) => ({ ...cost, count: cost.count * times })),
  );
  const { foundExp, medal } = dailyPlay(player);
  // Only the experience counts rise: the resources of these tasks can still be fetched one by one.
  for (const { id, times } of missed) foundExp[id] = (foundExp[id] ?? 0) + times;
  const findExpNum = missed.reduce((sum, { exp }) => sum + exp, 0);
  medal.exp += findExpNum;
  player.push('sc_dailyTask_update', { exp: medal.exp, findExp: missedOf(player).findExp });
  return { ret: true, findExpNum };
}

/** What was missed yesterday, for a price. */
export const missedTasks: Feature = {
  requests: {
    cs_dailyTask_activity_find: (player, { activityNo = 0, cashtype = 0, findType = 0, num = 0 }) =>
      retrieve(player, activityNo, cashtype, findType, num),
    cs_dailyTask_activity_find_all_exp: retrieveAll,
  },
};
