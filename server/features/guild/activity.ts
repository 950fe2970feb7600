/*
 * Counts what a member does for his guild as activity points and gives rewards for them.
 * `noteActivity` is the way in for other features: a finished task adds its points to today's, the
 * week's and the lifetime sums. Today's points open boxes, the lifetime sum opens levels, and
 * neither is spent by taking a reward.
 */
import { GuildActiveConfig, GuildEverydayConfig, GuildTaskConfig } from '../../../sample/tables/guild';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { dailySlice } from '../../game/terms';
import { daySeconds, weekOf } from '../../game/times';
import { eachOf } from '../mail/rest';
import { earn } from './funds';
import { untakenByMember } from './members';
import { guildFor, guildWith } from './state';

/** Altogether, and in a week of the server, which begins on Monday. */
const activityOf = slice('guildActivity', () => ({ total: 0, level: 0, week: 0, points: 0 }));
/** Today's counts by task, and the boxes that were taken. */
const todayOf = dailySlice(
  'guildActivityToday',
  () => ({
    points: 0,
    counts: {} as Record<number, number>,
    taken: [] as number[],
  }),
  untakenByMember('联盟活跃宝箱', {
    cs_guild_protector_everyday_reward: eachOf(GuildEverydayConfig, (rewardId) => ({ rewardId })),
  }),
);

/** Days since a Monday long ago, in whole weeks. */
function weekNumber({ server }: Player): number {
  // The quotient need not be whole, so it is rounded. `weekly` just compares the result with the
  // stored one.
  return Math.round(weekOf(server) / daySeconds / 7);
}

/**
 * The week is reset when it is first read after a change, not by a timer, so the week's points
 * must be reached through here. Total and level outlive the week.
 */
function weekly(player: Player) {
  const own = activityOf(player);
  const week = weekNumber(player);
  if (own.week !== week) Object.assign(own, { week, points: 0 });
  return own;
}

/**
 * Box n sets bit n - 1: ids 1 and 3 give 1 + 4 = 5. The final shift keeps the mask unsigned, since
 * id 32 would otherwise make it negative.
 */
const maskOf = (ids: readonly number[]): number => ids.reduce((mask, id) => mask | (1 << (id - 1)), 0) >>> 0;

/**
 * The mark names the boxes not yet taken, whether or not the points suffice for them. With boxes 1
 * to 3 and the first taken it is 2 + 4 = 6.
 */
function tell(player: Player, addvalue = 0): void {
  const { total, level, points: weekActive } = weekly(player);
  const { points: todayActive, taken } = todayOf(player);
  const left = Object.values(GuildEverydayConfig).flatMap((row) => (row && !taken.includes(row.id) ? [row.id] : []));
  player.push('sc_guild_protector_info', {
    todayActive,
    totalActive: total,
    protectorLv: level,
    lvreward: level,
    rewardMark: maskOf(left),
    weekActive,
    addvalue,
  });
}

function tellTasks(player: Player): void {
  const { counts } = todayOf(player);
  const taskinfos = Object.entries(counts).map(([taskId, count]) => ({ taskId: Number(taskId), count }));
  player.push('sc_guild_protector_task_info', { taskinfos });
}

/** A member did something that counts as activity (`GuildTaskConfig`); the points come with the last time. */
export function noteActivity(player: Player, task: number, times = 1): void {
  const row = GuildTaskConfig[task];
  const own = todayOf(player);
  const before = own.counts[task] ?? 0;
  // Returns quietly instead of refusing, because the caller is in the middle of some other action
  // that must go on.
  if (!row || !guildWith(player) || before >= row.num) return;
  own.counts[task] = Math.min(row.num, before + times);
  tellTasks(player);
  // Points come once, on reaching the full number: with 5 needed and 3 done, 4 more store 5 and
  // pay; later calls stop at the check above.
  if (before + times < row.num) return;
  const all = weekly(player);
  own.points += row.exp;
  all.points += row.exp;
  all.total += row.exp;
  tell(player, row.exp);
}

function rise(player: Player): void {
  guildFor(player);
  const own = activityOf(player);
  const next = GuildActiveConfig[own.level + 1] ?? player.refuse('已满级');
  if (own.total < next.exp) player.refuse('活跃值不足');
  // The reward comes before the level, so a refusal in `earn` leaves the level to be claimed
  // again.
  earn(player, next.reward);
  own.level++;
  tell(player);
}

function takeBox(player: Player, id: number): void {
  guildFor(player);
  const own = todayOf(player);
  const box = GuildEverydayConfig[id] ?? player.refuse('没有这个宝箱');
  if (own.taken.includes(id)) player.refuse('奖励已领取');
  if (own.points < box.exp) player.refuse('活跃值不足');
  earn(player, box.reward);
  own.taken.push(id);
  tell(player);
}

function tellAll(player: Player): void {
  if (!guildWith(player)) return;
  tell(player);
  tellTasks(player);
}

/** How active a member is for his guild. */
export const guildActivity: Feature = {
  requests: {
    cs_guild_protector_info: tellAll,
    cs_guild_protector_uplevel: rise,
    cs_guild_protector_everyday_reward: (player, { rewardId = 0 }) => takeBox(player, rewardId),
  },
  newDay: tellAll,

  // Points of today mark a player who is already set up or has been active, and he is left as he
  // is.
  veteran(player) {
    const own = todayOf(player);
    if (own.points) return;
    Object.assign(own, { points: 60, counts: { 1: 1, 2: 5, 3: 1, 5: 3 }, taken: [1] });
    // `weekly` stores the present week first; otherwise the next read would wipe the 210 points.
    Object.assign(weekly(player), { total: 330, level: 1, points: 210 });
  },
};
