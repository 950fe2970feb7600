/*
 * Runs a training from its opening to the last claimed reward. Which days and tasks it has depends
 * on its round, the number of professions taken so far plus one. Progress is not stored:
 * startTraining notes the counts of the goals, and describeTask takes them off the present ones.
 * claimTask records what was paid, and isTrained reads that list to tell whether the profession
 * may be taken up.
 */
import * as tables from '../../../sample/tables/classChange';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import { openingOf } from '../../../src/events/class_change/classChangeRules';
import type { TrainingTaskRow } from '../../../src/events/class_change/tables';
import { ZhuanZhiTaskStatu } from '../../../src/events/class_change/ZhuanZhiTaskStatu';
import type { Player } from '../../game/Player';
import { give, pay } from '../../goods/trade';
import { countDeeds } from '../deeds';
import { refuseLocked } from '../functions';
import { countOf } from '../quests';
import { highestLevel, ownProfessions, roundOf, type Training } from './own';

const noDays: readonly (readonly TrainingTaskRow[])[] = [];
/**
 * Past the last round there are no days, so callers get an empty list instead of undefined.
 */
const daysOf = (player: Player) => tables.xiulianConfig[roundOf(player)] ?? noDays;

/** The days that are open; 0 outside of a training. */
export function currentDay(player: Player): number {
  const { training } = ownProfessions(player);
  if (!training) return 0;
  const all = daysOf(player).length;
  // A training begun on day 4 has two days open on day 5: 5 - 4 + 1. The pill opens all of them at
  // once.
  return training.hasPill ? all : Math.min(all, player.server.openDay - training.firstDay + 1);
}

function describeTask(player: Player, { hasPill, claimed, before }: Training, row: TrainingTaskRow) {
  const { type, value } = row.condition;
  // Capped at the goal: with 12 done before, 20 now and a goal of 5, the difference of 8 is shown
  // as 5.
  const progress = Math.min(value, countOf(player, type) - (before[type] ?? 0));
  const isDone = hasPill || progress >= value;
  const { DOING, FINISH, GETREWARD } = ZhuanZhiTaskStatu;
  return {
    taskid: row.missionid,
    progress,
    status: claimed.includes(row.missionid) ? GETREWARD : isDone ? FINISH : DOING,
  };
}

/** The tasks of the training, by day. */
export function describeTraining(player: Player) {
  const { training } = ownProfessions(player);
  if (!training) return [];
  return daysOf(player).map((rows, index) => ({
    day: index + 1,
    taskinfo: rows.map((row) => describeTask(player, training, row)),
  }));
}

export function beginTraining(player: Player, profession: number): void {
  refuseLocked(player, DeblockingType.TYPE_2137);
  const own = ownProfessions(player);
  const condition = openingOf(tables.zzBaseConfig, roundOf(player));
  // Refused for an unknown profession, one already taken, and when no further round is configured.
  if (!tables.zzBiographyConfig[profession] || own.taken[profession] || !condition) player.refuse('无法开启研修');
  if (own.training) player.refuse('请先完成当前的研修');
  if (player.server.openDay < condition.day || highestLevel(player) < condition.level) player.refuse('未达到开启条件');
  startTraining(player, profession);
}

/** Whether or not the player may. */
export function startTraining(player: Player, profession: number): void {
  // Goals of all days are noted now, also of those not open yet, so what is done on the first day
  // already counts for a task of the third.
  const goals = daysOf(player).flatMap((rows) => rows.map((row) => row.condition.type));
  ownProfessions(player).training = {
    profession,
    firstDay: player.server.openDay,
    hasPill: false,
    claimed: [],
    before: Object.fromEntries(goals.map((goal) => [goal, countDeeds(player, goal)])),
  };
}

export function claimTask(player: Player, stage: number, day: number, task: number): void {
  const { training } = ownProfessions(player);
  // Day 0 looks at index -1, finds no row and is refused below, as is a task with the wrong stage.
  const row = daysOf(player)[day - 1]?.find(({ missionid, activeid }) => missionid === task && activeid === stage);
  if (!training || !row || day > currentDay(player)) player.refuse('任务未完成');
  const { status } = describeTask(player, training, row);
  // A claimed task stays claimed under the pill too, since describeTask looks at the list of
  // claims first.
  if (status === ZhuanZhiTaskStatu.GETREWARD) player.refuse('奖励已领取');
  if (status !== ZhuanZhiTaskStatu.FINISH) player.refuse('任务未完成');
  give(player, row.reward);
  training.claimed.push(task);
}

/** All rewards can be taken then, also those of days to come. */
export function takePill(player: Player): void {
  const { training } = ownProfessions(player);
  if (!training) player.refuse('没有进行中的研修');
  if (training.hasPill) player.refuse('已使用研修直升丹');
  // Both refusals stand before the payment, so a second pill is not used up in vain.
  pay(player, tables.zzBaseConfig.yanxiu);
  training.hasPill = true;
}

export const isTrained = (player: Player, profession: number): boolean => {
  const { training } = ownProfessions(player);
  const tasks = daysOf(player).flat();
  // Finished tasks are not enough: the reward of each must have been taken.
  return training?.profession === profession && tasks.every(({ missionid }) => training.claimed.includes(missionid));
};
