import { WeekActiveConfig, WeekActiveFinishConfig, WeekActivePackageConfig } from '../../sample/tables/sevenDays';
import type { ThemeTaskRow } from '../../src/activity/seven_day/tables';
import { FinishType, packagePage } from '../../src/activity/seven_day/themeRules';
import type { RewardEntry } from '../../src/core/helpers/Util';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { daySeconds, lastSecondOf } from '../game/times';
import { exchange } from '../goods/trade';
import { countNow } from './activities/progress';
import { collect, sendRest } from './mail/rest';
import { recharges } from './recharges';

const theme = 1;
const days = WeekActiveConfig[theme]!;

interface Task {
  status: FinishType;
  /** What was reached, or how many packages were bought. */
  progress: number;
}

/** What is finished stays finished. Tasks stand by day and number, both from 1. */
const own = slice('sevenDays', ({ createdAt }) => ({
  begun: createdAt,
  boxes: 0,
  tasks: {} as Record<number, Record<number, Task>>,
}));

/** From 1; after the last day the theme is over. */
const dayOf = (player: Player) => player.server.daysSince(own(player).begun);
const isOver = (player: Player) => dayOf(player) > days.length;

function taskOf(player: Player, { day, missionid }: ThemeTaskRow): Task {
  const { tasks } = own(player);
  tasks[day] ??= {};
  tasks[day][missionid] ??= { status: FinishType.noFinish, progress: 0 };
  return tasks[day][missionid];
}

const openTasks = (player: Player) => days.slice(0, dayOf(player)).flat();

const countFinished = (player: Player) =>
  openTasks(player).filter((row) => row.themepage !== packagePage && taskOf(player, row).status !== FinishType.noFinish)
    .length;

/** Looks how far the player has come, and answers whether that is new. */
function advance(player: Player, row: ThemeTaskRow): boolean {
  const task = taskOf(player, row);
  if (row.themepage === packagePage || task.status !== FinishType.noFinish) return false;
  const { type = 0, value = 0 } = row.condition ?? {};
  const progress = Math.min(value, countNow(player, type));
  if (progress === task.progress) return false;
  Object.assign(task, { progress, status: progress < value ? FinishType.noFinish : FinishType.canGet });
  return true;
}

const describe = (player: Player, row: ThemeTaskRow) => ({ id: row.missionid, ...taskOf(player, row) });

function tellCounts(player: Player): void {
  player.push('sc_sevenTheme_update', { nums: countFinished(player), reward: own(player).boxes });
}

function tellTasks(player: Player, rows: readonly ThemeTaskRow[]): void {
  for (const dayno of new Set(rows.map(({ day }) => day))) {
    const taskList = rows.filter(({ day }) => day === dayno).map((row) => describe(player, row));
    player.push('sc_sevenTheme_update_task', { dayno, taskList });
  }
}

const rest = {
  cs_seventheme_get_taskreward: days.flat().map(({ day: dayno, missionid: taskid }) => ({ dayno, taskid })),
  cs_seventheme_get_boxreward: WeekActiveFinishConfig[theme]!.map(({ order: id }) => ({ id })),
  // Some packages cost nothing.
  cs_seventheme_buy_gift: days.flat().map(({ day: dayno, missionid: taskid }) => ({ dayno, taskid })),
};

/** Once: it is noted as taken. */
function endTheme(player: Player): void {
  const { server } = player;
  const lastDay = server.openDay - dayOf(player) + days.length;
  sendRest(player, '活动奖励', [{ reward: collect(player, lastSecondOf(server, lastDay), rest) }]);
}

function tellAll(player: Player): void {
  if (isOver(player)) endTheme(player);
  else for (const row of openTasks(player)) advance(player, row);
  player.push('sc_sevenTheme_init', {
    nums: countFinished(player),
    reward: own(player).boxes,
    actid: isOver(player) ? 0 : theme,
    daycnt: Math.min(dayOf(player), days.length),
    daylist: days.slice(0, dayOf(player)).map((rows, at) => ({
      dayno: at + 1,
      taskList: rows.map((row) => describe(player, row)),
    })),
  });
}

function find(player: Player, day: number, task: number, isPackage: boolean): ThemeTaskRow {
  if (isOver(player)) player.refuse('活动已结束');
  const row = openTasks(player).find((one) => one.day === day && one.missionid === task);
  return row && (row.themepage === packagePage) === isPackage ? row : player.refuse('任务不存在');
}

function hand(player: Player, costs: readonly RewardEntry[], rewards: readonly RewardEntry[]): void {
  exchange(player, costs, rewards);
  player.push('sc_activity_rewards', { id: theme, rewards: [...rewards] });
}

/** Tasks and packages for the first seven days of each player. */
export const sevenDays: Feature = {
  requests: {
    cs_seventheme_get_taskreward(player, { dayno = 0, taskid = 0 }) {
      const row = find(player, dayno, taskid, false);
      const task = taskOf(player, row);
      if (task.status === FinishType.hasGet) player.refuse('奖励已领取');
      if (task.status !== FinishType.canGet) player.refuse('任务未完成');
      hand(player, [], row.reward ?? []);
      task.status = FinishType.hasGet;
      tellTasks(player, [row]);
    },

    cs_seventheme_buy_gift(player, { dayno = 0, taskid = 0 }) {
      const row = find(player, dayno, taskid, true);
      const task = taskOf(player, row);
      const { price, vip = 0, buylimit, reward } = WeekActivePackageConfig[row.condition?.value ?? 0]!;
      if (task.progress >= buylimit) player.refuse('已购买');
      if (recharges(player).total < vip) player.refuse(`累充${vip}元才可购买`);
      hand(player, price.count ? [{ type: 0, ...price }] : [], reward);
      task.progress++;
      if (task.progress >= buylimit) task.status = FinishType.hasGet;
      tellTasks(player, [row]);
    },

    cs_seventheme_get_boxreward(player, { id = 0 }) {
      if (isOver(player)) player.refuse('活动已结束');
      const box = WeekActiveFinishConfig[theme]!.find(({ order }) => order === id) ?? player.refuse('宝箱不存在');
      const state = own(player);
      if (state.boxes & (1 << id)) player.refuse('已领取过！');
      if (countFinished(player) < box.number) player.refuse('完成任务数不足');
      hand(player, [], box.reward);
      state.boxes |= 1 << id;
      tellCounts(player);
    },
  },

  /** Whatever the player did may count. */
  answered(player) {
    if (isOver(player)) return;
    const news = openTasks(player).filter((row) => advance(player, row));
    if (!news.length) return;
    tellTasks(player, news);
    tellCounts(player);
  },

  enter: tellAll,
  newDay: tellAll,

  /** Is in the middle of it, and has taken what the first day brought. */
  veteran(player) {
    const state = own(player);
    state.begun = player.server.time - 3 * daySeconds;
    for (const row of days[0]!) {
      advance(player, row);
      const task = taskOf(player, row);
      if (task.status === FinishType.canGet) task.status = FinishType.hasGet;
    }
    state.boxes = 0b10;
    tellAll(player);
  },
};
