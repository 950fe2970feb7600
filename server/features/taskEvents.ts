import * as tables from '../../sample/tables/progressEvents';
import { eventTasks } from '../../sample/taskEvents';
import { ADFinishType } from '../../src/events/task_events/rewardKinds';
import type { BoxRow, PayRow } from '../../src/events/task_events/tables';
import type { Feature } from '../game/feature';
import { newsFilter } from '../game/news';
import { type Player, slice } from '../game/Player';
import { renewing } from '../game/terms';
import { give } from '../goods/trade';
import { dailyPlay } from './daily/own';
import { type Claims, untaken } from './mail/rest';
import { rechargedOn } from './recharges';

/** Both events go on for so many days, and then begin again. */
const days = 7;
const edition = 1;

const newState = () => ({
  /** The open day on which this round began, and the day of the tasks. */
  round: 0,
  day: 0,
  /** Today's tasks that are finished, and those whose reward was taken. */
  done: [] as number[],
  taken: [] as number[],
  /** Tasks that were finished in this round. */
  finished: 0,
  boxes: [] as number[],
  payments: [] as number[],
});

const rowsOf = <Row>(table: Record<string, Record<string, Row | undefined> | undefined>): Row[] =>
  Object.values(table[edition] ?? {}).filter((row): row is Row & {} => row !== undefined);

interface Rules {
  name: string;
  /** Tasks of each day: the number of the daily task that they count. */
  counted: readonly (readonly number[])[];
  targets: readonly (readonly { condition: { value: number }; reward?: BoxRow['reward'] }[])[];
  boxes: readonly BoxRow[];
  payments: readonly PayRow[];
  tell: Record<'all' | 'tasks' | 'boxes' | 'payments', (player: Player) => void>;
  /** For the tasks of each day, and for what stays until the round is over. */
  claims: Record<'tasks' | 'round', Claims>;
}

/** The open day on which a round began. */
const roundOf = (openDay: number): number => openDay - ((openDay - 1) % days);

/** Bodies of requests for everything that the targets, boxes and payments of an event can give. */
const tasksOf = (targets: Rules['targets']) =>
  targets.flatMap((rows, at) => rows.map((_, before) => ({ dayno: at + 1, missionid: before + 1 })));

function taskEvent({ name, counted, targets, boxes, payments, tell, claims }: Rules) {
  /** What was recharged in a round. */
  const paidIn = (player: Player, round: number): number =>
    Array.from({ length: days }, (_, at) => rechargedOn(player, round + at)).reduce((sum, one) => sum + one, 0);

  const stateOf = renewing(slice(name, newState), {
    isOver: ({ day }, { server }) => day !== server.openDay,
    begin(own, { server: { openDay } }) {
      const round = roundOf(openDay);
      if (own.round !== round) Object.assign(own, newState(), { round });
      Object.assign(own, { day: openDay, done: [], taken: [] });
    },
    owed(owner, { round }, day) {
      const isOver = round !== roundOf(owner.server.openDay);
      untaken('活动奖励', { ...claims.tasks, ...(isOver && claims.round) })(owner, undefined, day);
    },
  });
  const dayOf = (player: Player): number => player.server.openDay - stateOf(player).round + 1;
  const targetOf = (player: Player, id: number) => targets[dayOf(player) - 1]?.[id - 1];

  const progressOf = (player: Player, id: number): number => {
    const { done } = dailyPlay(player).today;
    const task = counted[dayOf(player) - 1]?.[id - 1] ?? 0;
    return Math.min(targetOf(player, id)?.condition.value ?? 0, done[task] ?? 0);
  };

  const tasksOf = (player: Player) => {
    const { done, taken } = stateOf(player);
    return (targets[dayOf(player) - 1] ?? []).map((_, at) => {
      const id = at + 1;
      const status = taken.includes(id)
        ? ADFinishType.HasGet
        : done.includes(id)
          ? ADFinishType.Finish
          : ADFinishType.NotFinish;
      return { id, status, progress: progressOf(player, id) };
    });
  };

  const paidBy = (player: Player): number => paidIn(player, stateOf(player).round);

  /** Notes the tasks that are finished by now. */
  const count = (player: Player): void => {
    const own = stateOf(player);
    for (const { id, status, progress } of tasksOf(player)) {
      if (status !== ADFinishType.NotFinish || progress < (targetOf(player, id)?.condition.value ?? 1)) continue;
      own.done.push(id);
      own.finished++;
    }
  };

  const take = (player: Player, taken: number[], id: number, isReached: boolean, reward: BoxRow['reward']): void => {
    if (!isReached) player.refuse('未达到领取条件');
    if (taken.includes(id)) player.refuse('奖励已领取');
    give(player, reward ?? []);
    taken.push(id);
  };

  const isNews = newsFilter();
  const summary = (player: Player) => [tasksOf(player), paidBy(player)];

  const tellAll = (player: Player): void => {
    count(player);
    isNews(player, summary(player));
    tell.all(player);
    tell.payments(player);
  };

  return {
    describe: {
      all(player: Player) {
        const { finished: nums, boxes: reward } = stateOf(player);
        return { actid: edition, daycnt: dayOf(player), nums, reward, daylist: tasksOf(player) };
      },
      tasks: (player: Player) => ({
        dayno: dayOf(player),
        taskList: tasksOf(player),
        reachcnt: stateOf(player).finished,
      }),
      boxes: (player: Player) => ({ reward: stateOf(player).boxes, nums: stateOf(player).finished }),
      payments: (player: Player) => ({ recharge: paidBy(player), rewards: stateOf(player).payments }),
    },

    takeTask(player: Player, day = 0, id = 0): void {
      if (day !== dayOf(player)) player.refuse('任务已过期');
      const { done, taken } = stateOf(player);
      take(player, taken, id, done.includes(id), targetOf(player, id)?.reward);
      tell.tasks(player);
    },

    takeBox(player: Player, number = 0): void {
      const own = stateOf(player);
      const row = boxes.find((one) => one.number === number);
      take(player, own.boxes, number, row !== undefined && number <= own.finished, row?.reward);
      tell.boxes(player);
    },

    takePayment(player: Player, pay = 0): void {
      const row = payments.find((one) => one.pay === pay);
      take(player, stateOf(player).payments, pay, row !== undefined && pay <= paidBy(player), row?.reward);
      tell.payments(player);
    },

    feature: {
      enter: tellAll,
      newDay: tellAll,

      answered(player) {
        count(player);
        if (!isNews(player, summary(player))) return;
        tell.tasks(player);
        tell.payments(player);
      },

      veteran(player) {
        const own = stateOf(player);
        count(player);
        own.finished = Math.max(own.finished, 12);
        own.boxes = [5];
        tellAll(player);
      },
    } satisfies Feature,
  };
}

const log = taskEvent({
  name: 'adventureLog',
  counted: eventTasks.log,
  targets: tables.AdventureConfig[edition] ?? [],
  boxes: rowsOf(tables.AdventureFinishConfig),
  payments: rowsOf(tables.AdventurePayConfig),
  tell: {
    all: (player) => player.push('sc_adventureLog_init', log.describe.all(player)),
    tasks: (player) => player.push('sc_adventureLog_update_task', log.describe.tasks(player)),
    boxes: (player) => player.push('sc_adventureLog_update_boxreward', log.describe.boxes(player)),
    payments: (player) => player.push('sc_adventureLog_update_rechargereward', log.describe.payments(player)),
  },
  claims: {
    tasks: { cs_adventureLog_get_taskreward: tasksOf(tables.AdventureConfig[edition] ?? []) },
    round: {
      cs_adventureLog_get_boxreward: rowsOf(tables.AdventureFinishConfig).map(({ number: id }) => ({ id })),
      cs_adventureLog_get_rechargereward: rowsOf(tables.AdventurePayConfig).map(({ pay: index }) => ({ index })),
    },
  },
});

const treasure = taskEvent({
  name: 'dragonTreasure',
  counted: eventTasks.treasure,
  targets: tables.DragonTreasureConfig[edition] ?? [],
  boxes: rowsOf(tables.DragonTreasureFinishConfig),
  payments: rowsOf(tables.DragonTreasurePayConfig),
  tell: {
    all: (player) => player.push('sc_dragonTreasure_init', treasure.describe.all(player)),
    tasks: (player) => player.push('sc_dragonTreasure_update_task', treasure.describe.tasks(player)),
    boxes: (player) => player.push('sc_dragonTreasure_update', treasure.describe.boxes(player)),
    payments: (player) => player.push('sc_dragonTreasure_update_rechargereward', treasure.describe.payments(player)),
  },
  claims: {
    tasks: { cs_dragonTreasure_get_taskreward: tasksOf(tables.DragonTreasureConfig[edition] ?? []) },
    round: {
      cs_dragonTreasure_get_boxreward: rowsOf(tables.DragonTreasureFinishConfig).map(({ number: id }) => ({ id })),
      cs_dragonTreasure_get_rechargereward: rowsOf(tables.DragonTreasurePayConfig).map(({ pay: index }) => ({ index })),
    },
  },
});

/** Events of seven days whose tasks count what a player does each day. */
export const taskEvents: readonly Feature[] = [
  {
    ...log.feature,
    requests: {
      cs_adventureLog_get_taskreward: (player, { dayno, missionid }) => log.takeTask(player, dayno, missionid),
      cs_adventureLog_get_boxreward: (player, { id }) => log.takeBox(player, id),
      cs_adventureLog_get_rechargereward: (player, { index }) => log.takePayment(player, index),
    },
  },
  {
    ...treasure.feature,
    requests: {
      cs_dragonTreasure_get_taskreward: (player, { dayno, missionid }) => treasure.takeTask(player, dayno, missionid),
      cs_dragonTreasure_get_boxreward: (player, { id }) => treasure.takeBox(player, id),
      cs_dragonTreasure_get_rechargereward: (player, { index }) => treasure.takePayment(player, index),
    },
  },
];
