import { DispatchBaseConfig, TaskDispatchConfig } from '../../sample/tables/errands';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { satisfies } from '../../src/general_gear/dispatch/matching';
import { TaskStatus } from '../../src/general_gear/dispatch/TaskStatus';
import type { ErrandRow } from '../../src/general_gear/dispatch/tables';
import { vipSpecType } from '../../src/recharge/constants/vipSpecType';
import type { Feature } from '../game/feature';
import { newsFilter } from '../game/news';
import { type Player, slice } from '../game/Player';
import { dailySlice } from '../game/terms';
import { anyOf } from '../goods/luck';
import { canPay, exchange, pay } from '../goods/trade';
import { amountOf, changeMoney } from './actor';
import { findGeneral, generalsOf } from './generals/army';
import { campOf } from './generals/strength';
import { bonusOf } from './privileges';

interface Errand {
  /** Its place in the list. */
  id: number;
  taskId: number;
  status: TaskStatus;
  finishTime: number;
  heroList: number[];
}

const listed = [1, 2, 3, 4, 5];
/**
 * Chances of the grades, from 2 on, in percent; and the first grade that counts as good, which a privilege makes
 * likelier.
 */
const shares = [45, 30, 17, 8];
const good = 4;
const isGood = (place: number) => place + 2 >= good;
const goodShare = shares.reduce((sum, share, place) => (isGood(place) ? sum + share : sum), 0);
const rows = Object.entries(TaskDispatchConfig) as [string, ErrandRow][];

const errands = slice('errands', (): Errand[] => listed.map((id) => newErrand(id, drawGrade(0))));
const today = dailySlice('newErrands', () => ({ done: 0 }), replaceDone);

/** Remembers the amount of intelligence that each client knows. */
const isNews = newsFilter();

/** A bonus makes good grades likelier, and the others rarer by as much. */
function drawGrade(bonus: number): number {
  const loss = (bonus * goodShare) / (100 - goodShare);
  let rest = 100 * Math.random();
  const place = shares.findIndex((share, at) => {
    rest -= share * (isGood(at) ? 1 + bonus : 1 - loss);
    return rest < 0;
  });
  return Math.max(0, place) + 2;
}

/** Another one than before. */
function newErrand(id: number, grade: number, before = 0): Errand {
  const fitting = rows.filter(([taskId, { tasktype }]) => tasktype === grade && Number(taskId) !== before);
  const [taskId] = anyOf(fitting);
  return { id, taskId: Number(taskId), status: TaskStatus.Open, finishTime: 0, heroList: [] };
}

function tell(player: Player): void {
  const intelligence = amountOf(player, MoneyConst.qingbao);
  const { done: dailyTimes } = today(player);
  isNews(player, intelligence);
  player.push('sc_herodispatch_init', {
    taskList: errands(player).map((errand) => ({ ...errand, heroList: [...errand.heroList] })),
    dailyTimes,
    intelligence,
  });
}

/** The errand of a request; refuses if it is no longer in that state. */
function find(player: Player, id: number | undefined, status: TaskStatus): [errand: Errand, row: ErrandRow] {
  const errand = errands(player).find((one) => one.id === id && one.status === status);
  const row = TaskDispatchConfig[errand?.taskId ?? 0];
  return errand && row ? [errand, row] : player.refuse('任务状态已改变');
}

function payForNew(player: Player): void {
  const { refreshfree, refItemConst, refrecost } = DispatchBaseConfig;
  if (today(player).done < refreshfree) return;
  pay(player, canPay(player, refItemConst) ? refItemConst : refrecost);
}

/** Each day others take the place of those that are done. */
function replaceDone(owner: Pick<Player, 'actor'>): void {
  for (const errand of errands(owner)) {
    if (errand.status === TaskStatus.Finished) Object.assign(errand, newErrand(errand.id, drawGrade(0), errand.taskId));
  }
}

/** Replaces all errands that are not under way. */
function renew(player: Player): void {
  const replaced = errands(player).filter(({ status }) => status !== TaskStatus.Running);
  if (!replaced.length) player.refuse('暂无可刷新的任务');
  payForNew(player);
  const grades = replaced.map(() => drawGrade(bonusOf(player, vipSpecType.Dispatch)));
  const isFirst = !today(player).done++;
  if (isFirst && bonusOf(player, vipSpecType.firstDispatch)) grades[0] = Math.max(good, grades[0]!);
  for (const [at, errand] of replaced.entries()) {
    Object.assign(errand, newErrand(errand.id, grades[at]!, errand.taskId));
  }
}

function send(player: Player, id: number | undefined, heroes: readonly number[]): void {
  const [errand, row] = find(player, id, TaskStatus.Open);
  const away = errands(player).flatMap(({ heroList }) => heroList);
  const isNew = heroes.every((hero, at) => !away.includes(hero) && heroes.indexOf(hero) === at);
  if (!isNew) player.refuse('武将正在执行任务');
  const envoys = heroes.map((hero) => findGeneral(player, hero)).map((one) => ({ star: one.star, camp: campOf(one) }));
  const isRight = envoys.length === row.qualitycondition?.length && satisfies(row, envoys);
  if (!isRight) player.refuse('武将不满足任务条件');
  pay(player, [{ type: 0, id: MoneyConst.qingbao, count: row.cost }]);
  const finishTime = player.server.time + DispatchBaseConfig.countdown;
  Object.assign(errand, { status: TaskStatus.Running, finishTime, heroList: [...heroes] });
}

/** Gives the reward. Whoever does not want to wait for it pays. */
function finish(player: Player, id: number | undefined, isHurried: boolean): void {
  const [errand, { reward = [] }] = find(player, id, TaskStatus.Running);
  const isOver = errand.finishTime <= player.server.time;
  if (!isOver && !isHurried) player.refuse('任务尚未完成');
  exchange(player, isOver ? [] : DispatchBaseConfig.acceleratecost, reward);
  Object.assign(errand, { status: TaskStatus.Finished, heroList: [] });
}

/** Errands that generals go on. Whatever changes them is answered by all of them anew. */
export const generalsErrands: Feature = {
  requests: {
    cs_herodispatch_refresh(player) {
      renew(player);
      tell(player);
    },
    cs_herodispatch_accept(player, { id, heroList = [] }) {
      send(player, id, heroList);
      tell(player);
    },
    cs_herodispatch_quick(player, { id }) {
      finish(player, id, true);
      tell(player);
    },
    cs_herodispatch_finish(player, { id }) {
      finish(player, id, false);
      tell(player);
    },
  },

  enter: tell,
  newDay: tell,

  /** Idle income and sweeps bring intelligence. */
  answered(player) {
    if (isNews(player, amountOf(player, MoneyConst.qingbao))) tell(player);
  },

  /** Some are done, one goes on, the others wait for generals. */
  veteran(player) {
    changeMoney(player, MoneyConst.qingbao, 1200);
    const heroes = generalsOf(player).map(({ dbid }) => dbid);
    const half = player.server.time + DispatchBaseConfig.countdown / 2;
    const examples: Partial<Errand>[] = [
      { taskId: 501, status: TaskStatus.Running, heroList: heroes.slice(0, 2) },
      { taskId: 203, status: TaskStatus.Running, heroList: heroes.slice(2, 4), finishTime: half },
      { taskId: 503 },
      { taskId: 302 },
      { taskId: 401 },
    ];
    for (const [at, example] of examples.entries()) Object.assign(errands(player)[at]!, example);
  },

  commands: {
    /** The generals are back from all errands. */
    errands(player) {
      for (const errand of errands(player)) errand.finishTime = 0;
      tell(player);
    },
  },
};
