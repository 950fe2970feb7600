/*
 * Lets players earn or buy holy swords and raise them by level, grade and sprite. A request passes
 * the lock of the feature, is checked against the tables and the player's own swords, and pays
 * before anything is changed. Swords earned by tasks need each task's reward to be claimed first;
 * the others are paid for on activation. Changed task groups are sent after requests and on
 * entering, while a changed sword is pushed together with the new strength.
 */
import * as tables from '../../../sample/tables/swords';
import type { Cost } from '../../../src/core/checks/Checker';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import { breakthrough, byTasks, placeAfter, type SwordGrowth } from '../../../src/role_growth/holy_sword/swordRules';
import type { Feature } from '../../game/feature';
import { newsFilter } from '../../game/news';
import type { Player } from '../../game/Player';
import { give, pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { countOf } from '../quests';
import { tellStrength } from '../strength';
import { ownSwords } from './own';

/**
 * The client knows the steps within a level as exp.
 */
const progressOf = ({ level, steps }: SwordGrowth['level']) => ({ level, exp: steps });
const recordOf = ({ id, level, grade, sprite }: SwordGrowth) => ({
  id,
  levelData: progressOf(level),
  jingjieData: progressOf(grade),
  zhulingData: { level: sprite },
});

const newSword = (id: number): SwordGrowth => ({
  id,
  level: { level: 0, steps: 0 },
  grade: { level: 0, steps: 0 },
  sprite: 0,
});

// Tasks

const tasksOf = (id: number): readonly number[] => {
  // The column actreward has two meanings: task ids for swords earned by tasks, a price for the
  // others. An unknown id gives an empty list, just like a sword that is bought.
  const { type, actreward } = tables.dunshuListConfig[id] ?? {};
  return type === byTasks ? (actreward as readonly number[]) : [];
};

function describeTask(player: Player, id: number) {
  const { type = 0, value } = tables.dunshuTaskConfig[id]!.condition;
  // Capped at the goal: with a goal of 10 and a count of 14, the client sees 10. The task is done
  // once the two are equal.
  const progress = Math.min(value, countOf(player, type));
  // status says that the reward was taken, isDone that it could be. A task can be done while its
  // status is still false.
  return { id, progress, status: ownSwords(player).claimed.includes(id), isDone: progress >= value };
}

const groupOf = (player: Player, id: number) => ({
  id,
  tasks: tasksOf(id).map((task) => {
    // isDone stays behind, as it is meant for claim and not for the client.
    const { progress, status } = describeTask(player, task);
    return { id: task, progress, status };
  }),
});

/** The swords that the player can still earn. */
const wantedBy = (player: Player): number[] =>
  Object.keys(tables.dunshuListConfig)
    .map(Number)
    .filter((id) => tasksOf(id).length && !ownSwords(player).owned[id]);

/** Topics are the swords. */
const isNews = newsFilter();

/** The groups in which something has changed. */
const newsFor = (player: Player) =>
  wantedBy(player)
    .map((id) => groupOf(player, id))
    .filter((group) => isNews(player, group, group.id));

function claim(player: Player, sword: number, task: number): void {
  const { owned, claimed } = ownSwords(player);
  // The task must belong to the sword before describeTask may look it up, since that expects a row
  // for it. A sword that is locked or already owned yields no rewards.
  if (!tasksOf(sword).includes(task) || owned[sword] || isLocked(player, sword)) player.refuse('任务未完成');
  const { status, isDone } = describeTask(player, task);
  if (status || !isDone) player.refuse('任务未完成');
  give(player, tables.dunshuTaskConfig[task]!.reward ?? []);
  // Marks the task for good: it bars a second reward and is what activate looks for.
  claimed.push(task);
}

// Swords

function isLocked(player: Player, id: number): boolean {
  // actCond names the sword that must be owned before this one. An unknown id counts as unlocked,
  // so callers have to check for the row themselves.
  const { actCond } = tables.dunshuListConfig[id] ?? {};
  return Boolean(actCond && !ownSwords(player).owned[actCond]);
}

function activate(player: Player, id: number): SwordGrowth {
  const { owned, claimed } = ownSwords(player);
  const row = tables.dunshuListConfig[id];
  if (!row || owned[id] || isLocked(player, id)) player.refuse('无法激活');
  // Claimed is what counts, not done: a finished task whose reward still waits holds the sword
  // back. Bought swords have no tasks and pass.
  if (tasksOf(id).some((task) => !claimed.includes(task))) player.refuse('任务未完成');
  // Comes before the sword is stored, because pay refuses a player who has too little.
  if (row.type !== byTasks) pay(player, row.actreward as readonly Cost[]);
  owned[id] = newSword(id);
  return owned[id];
}

function payStep(player: Player, cost: readonly Cost[] | undefined): void {
  // A missing row and an empty price both mean that there is no further step.
  if (!cost?.length) player.refuse('已达到最高等级');
  pay(player, cost);
}

function raiseLevel(player: Player, sword: SwordGrowth): void {
  // The price stands in the row of the present level and holds for each step within it. At level
  // 23 with 2 steps, row 23 is charged, and placeAfter then finds the next place.
  payStep(player, tables.dunshuLvproConfig[sword.level.level]?.cost);
  sword.level = placeAfter(tables.dunshuLvproConfig, sword.level);
}

function raiseGrade(player: Player, sword: SwordGrowth): void {
  // Grades have rows for each sword, while levels share one table. Without rows the cost is
  // missing too, so payStep refuses before placeAfter is reached.
  const rows = tables.dunshuProConfig[sword.id];
  payStep(player, rows?.[sword.grade.level]?.cost);
  sword.grade = placeAfter(rows, sword.grade);
}

/** A breakthrough needs nothing but the steps before it. */
function infuse(player: Player, sword: SwordGrowth): void {
  // Past the last row both values are undefined. That is not a breakthrough, so payStep refuses
  // and the sprite cannot rise beyond the table.
  const { cost, dnengjie } = tables.dunshuZhulingConfig[sword.sprite] ?? {};
  if (dnengjie !== breakthrough) payStep(player, cost);
  sword.sprite++;
}

function tellSword(player: Player, sword: SwordGrowth): void {
  player.push('sc_godbook_update', { info: recordOf(sword) });
  tellStrength(player);
}

/** The client counts the step itself when it gets the reply, so the sword's new state is sent after it. */
const grow = (step: (player: Player, sword: SwordGrowth) => void) => (player: Player, request: { id?: number }) => {
  refuseLocked(player, DeblockingType.TYPE_2099);
  // A missing id is looked up as 0 and refused like any sword that the player lacks.
  const sword = ownSwords(player).owned[request.id ?? 0] ?? player.refuse('神剑未激活');
  step(player, sword);
  // Reached only if the step was not refused, so a failed step sends no update.
  player.afterReply(() => tellSword(player, sword));
  return { ret: true };
};

/** Holy swords are earned by deeds or bought, and rise in three ways. */
export const swords: Feature = {
  requests: {
    cs_godbook_activate(player, { id = 0 }) {
      refuseLocked(player, DeblockingType.TYPE_2099);
      // Here the sword is pushed before the reply, unlike in grow.
      tellSword(player, activate(player, id));
      return { ret: true };
    },
    cs_godbook_level_upgrade: grow(raiseLevel),
    cs_godbook_jingjie: grow(raiseGrade),
    cs_godbook_zhuling: grow(infuse),
    cs_godbook_get_task_reward(player, { id = 0, taskid = 0 }) {
      refuseLocked(player, DeblockingType.TYPE_2099);
      // Nothing is pushed here: the claimed task changes its group, which answered then sends.
      claim(player, id, taskid);
      return { ret: true };
    },
  },

  /** Whatever the player does may bring him closer to a sword. */
  answered(player) {
    for (const info of newsFor(player)) player.push('sc_godbook_task_update', { info });
  },

  enter(player) {
    // Keys that are whole numbers are listed in ascending order, so the swords go out by id, not
    // by when they were activated.
    const list = Object.values(ownSwords(player).owned).map(recordOf);
    player.push('sc_godbook_init_info', { list, taskList: newsFor(player) });
  },

  /** Some swords have come far, one waits at a breakthrough, and others are still to be earned. */
  veteran(player) {
    // Writes the swords directly, without price or conditions. The claimed tasks stay untouched,
    // which is fine for owned swords, as wantedBy leaves those out.
    const { owned } = ownSwords(player);
    owned[1] = { id: 1, level: { level: 23, steps: 2 }, grade: { level: 3, steps: 1 }, sprite: 11 };
    owned[2] = { id: 2, level: { level: 8, steps: 4 }, grade: { level: 1, steps: 0 }, sprite: 4 };
    owned[3] = { id: 3, level: { level: 60, steps: 0 }, grade: { level: 6, steps: 0 }, sprite: 30 };
    owned[6] = newSword(6);
  },
};
