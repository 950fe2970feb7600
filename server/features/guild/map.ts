import { activity, gathering, materials } from '../../../sample/guild';
import { GuildConfig } from '../../../sample/tables/guild';
import { GuildMapBuyConfig, GuildMapTaskConfig, VipPrivilegeConfig } from '../../../sample/tables/guildMap';
import type { Sproto } from '../../../src/net/schema';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import { todayAt } from '../../game/times';
import { someOf } from '../../goods/luck';
import { experience, give, pay } from '../../goods/trade';
import { levelOf, vipOf } from '../character';
import { eachOf } from '../mail/rest';
import { noteActivity } from './activity';
import { earn } from './funds';
import { untakenByMember } from './members';
import { guildFor, guildWith } from './state';

const hour = 3600;
/** Other offers come that often, so many at once. */
const offersLast = 4 * hour;
const shown = 6;
/** Seconds by which a client's clock may be ahead. */
const slack = 1;
/** Factor for all experience while the guild gathers. */
const together = 2;

const tasks = dailySlice(
  'guildMapTasks',
  () => ({ at: 0, done: {} as Record<number, Required<Sproto['task_info']>> }),
  untakenByMember('联盟任务奖励', { cs_guild_map_reward: eachOf(GuildMapTaskConfig, (taskId) => ({ taskId })) }),
);
/** Materials by row of `GuildGitemConfig`, and what the exchange offers for them. */
const exchangeOf = slice('guildExchange', () => ({
  bag: {} as Record<number, number>,
  offers: [] as number[],
  taken: [] as number[],
  until: 0,
}));
const redraws = dailySlice('guildExchangeRedraws', () => ({ count: 0 }), nothingOwed);

function taskOf(player: Player, id: number) {
  const row = GuildMapTaskConfig[id] ?? player.refuse('没有这个任务');
  const { done } = tasks(player);
  done[id] ??= { id, count: 0, recount: 0, rewardStatus: false };
  return { row, task: done[id]! };
}

function isTogether(player: Player): boolean {
  const { doubletime } = GuildConfig;
  const { time } = player.server;
  return (
    Boolean(doubletime) &&
    time >= todayAt(player.server, doubletime!.star) &&
    time <= todayAt(player.server, doubletime!.ends) + 59
  );
}

/** Mostly the first material, seldom the last. */
function find(player: Player): void {
  const rarity = Math.min(materials.length, 1 + Math.floor(-Math.log2(1 - Math.random())));
  const { bag } = exchangeOf(player);
  bag[rarity] = (bag[rarity] ?? 0) + 1;
  player.push('sc_guild_map_reward', { reward: [{ id: rarity, count: 1 }] });
  give(player, [experience(20 * levelOf(player.actor) * (isTogether(player) ? together : 1))]);
}

/** Continues a task. One step of gathering takes some time. */
function step(player: Player, id: number): void {
  guildFor(player);
  const { row, task } = taskOf(player, id);
  const own = tasks(player);
  const { collectiontime = 0 } = GuildConfig;
  if (task.count >= row.number) player.refuse('任务已完成');
  if (player.server.time - own.at < collectiontime - slack) player.refuse('采集过于频繁');
  own.at = player.server.time;
  task.count++;
  find(player);
  player.push('sc_guild_map_one_update', task);
  if (id === gathering) noteActivity(player, activity.gathering);
}

function payForRest(player: Player, id: number) {
  guildFor(player);
  const { row, task } = taskOf(player, id);
  if (task.count >= row.number) player.refuse('任务已完成');
  pay(player, [row.onekeycost]);
  if (id === gathering) noteActivity(player, activity.gathering, row.number - task.count);
  task.count = row.number;
  return { ret: true, taskInfo: task };
}

function takeReward(player: Player, id: number) {
  guildFor(player);
  const { row, task } = taskOf(player, id);
  if (task.count < row.number) player.refuse('任务未完成');
  if (task.rewardStatus) player.refuse('奖励已领取');
  earn(player, row.reward);
  task.rewardStatus = true;
  player.push('sc_guild_map_one_update', task);
  return { ret: true };
}

function beginAnew(player: Player, id: number) {
  guildFor(player);
  const { row, task } = taskOf(player, id);
  if (!task.rewardStatus) player.refuse('请先领取奖励');
  if (task.recount >= (VipPrivilegeConfig[vipOf(player.actor)]?.buyreset ?? 0)) player.refuse('重置次数不足');
  pay(player, [row.resetcost]);
  Object.assign(task, { count: 0, rewardStatus: false, recount: task.recount + 1 });
  return { ret: true, taskInfo: task };
}

// The exchange

const allOffers = Object.keys(GuildMapBuyConfig).map(Number);

function draw(player: Player): void {
  const own = exchangeOf(player);
  own.taken = [];
  own.offers = someOf(allOffers, shown);
}

function describe(player: Player): Sproto['exchange_info'] {
  const own = exchangeOf(player);
  const left = own.offers.filter((id) => !own.taken.includes(id));
  return {
    refreshTime: own.until,
    refreshCount: redraws(player).count,
    exchangeList: own.offers,
    exchangeMark: left.reduce((mask, id) => mask | (1 << (id - 1)), 0) >>> 0,
    guildBag: Object.entries(own.bag).map(([id, count]) => ({ id: Number(id), count })),
  };
}

/** The offers are the same for everybody's clock: they change every four hours. */
function renew(player: Player): void {
  const own = exchangeOf(player);
  const { time } = player.server;
  if (time < own.until) return;
  own.until = time - (time % offersLast) + offersLast;
  draw(player);
}

function look(player: Player) {
  if (!guildWith(player)) return {};
  renew(player);
  return { exchangeInfo: describe(player) };
}

function redraw(player: Player) {
  guildFor(player);
  renew(player);
  const { buycost, number = 0 } = GuildConfig;
  const own = redraws(player);
  if (own.count >= number) player.refuse('次数不足');
  pay(player, buycost ? [buycost] : []);
  own.count++;
  draw(player);
  return { ret: true, exchangeInfo: describe(player) };
}

function trade(player: Player, id: number) {
  guildFor(player);
  renew(player);
  const own = exchangeOf(player);
  const row = GuildMapBuyConfig[id];
  if (!row || !own.offers.includes(id)) return player.refuse('该物品已下架');
  if (own.taken.includes(id)) player.refuse('该物品已兑换');
  if (row.cost.some((material) => (own.bag[material.id] ?? 0) < material.count)) player.refuse('物品不足');
  give(player, row.reward.slice(0, 1));
  for (const material of row.cost) own.bag[material.id]! -= material.count;
  own.taken.push(id);
  return { ret: true, exchangeInfo: describe(player) };
}

const allTasks = (player: Player) => Object.keys(GuildMapTaskConfig).map((id) => taskOf(player, Number(id)).task);

/** Tasks on the guild's map, and the exchange of what is found there. */
export const guildMap: Feature = {
  requests: {
    cs_guild_map_task_info: (player) => (guildWith(player) ? { taskInfo: allTasks(player) } : {}),
    cs_guild_map_task_complete: (player, { taskId = 0 }) => step(player, taskId),
    cs_guild_map_task_quick: (player, { taskId = 0 }) => payForRest(player, taskId),
    cs_guild_map_task_reset: (player, { taskId = 0 }) => beginAnew(player, taskId),
    cs_guild_map_reward: (player, { taskId = 0 }) => takeReward(player, taskId),
    cs_guild_map_exchange_info: look,
    cs_guild_map_exchange_refresh: redraw,
    cs_guild_map_exchange_pay: (player, { id = 0 }) => trade(player, id),
  },

  /** Whoever stands on the map at midnight sees his tasks begin anew. */
  newDay(player) {
    if (guildWith(player)) for (const task of allTasks(player)) player.push('sc_guild_map_one_update', task);
  },

  veteran(player) {
    Object.assign(exchangeOf(player).bag, { 1: 36, 2: 12, 3: 5, 4: 1 });
  },

  commands: {
    /** So many of each material of the guild's map. */
    materials(player, count = 10) {
      const { bag } = exchangeOf(player);
      for (const at of materials.keys()) bag[at + 1] = (bag[at + 1] ?? 0) + Math.max(0, count);
    },
  },
};
