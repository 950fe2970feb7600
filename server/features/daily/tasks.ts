/*
 * Counts daily tasks from the requests a player makes, and hands out the rewards for finished
 * tasks, for points and for medal levels. After an answered request, its name is looked up in
 * taskOf and countTask adds the deed to today's counts, the medal and the office. The reward
 * handlers then read those counts and mark what was taken in today's record, so the marks vanish
 * together with the counts on a new day.
 */
import { DailyActiveConfig, DailyAttrsConfig, DailyProgressConfig, type DailyTask } from '../../../sample/tables/daily';
import type { Feature, RequestName } from '../../game/feature';
import type { Player } from '../../game/Player';
import { give } from '../../goods/trade';
import { tellStrength } from '../strength';
import { tellOffice } from './office';
import { dailyPlay, tellDay, todaysTasks } from './own';
import { office } from './ownOffice';

/** What counts for a task, by the task's number: requests that were not refused. */
const deeds: Readonly<Record<DailyTask, readonly RequestName[]>> = {
  1: ['cs_raid_pk_boss'],
  2: ['cs_equip_forge'],
  3: ['cs_luck_draw'],
  4: ['cs_shop_buy', 'cs_shop_dynamic_buy', 'cs_shop_mysterious_buy', 'cs_sishui_shop_buy', 'cs_shop_petshop_buy'],
  5: ['cs_pet_addexp'],
  6: ['cs_material_challenge'],
  7: ['cs_material_exp_challenge'],
  8: ['cs_raid_sweep_go'],
  9: ['cs_fuben_join', 'cs_fuben_sweep'],
  10: ['cs_herodispatch_accept'],
  11: ['cs_wild_challenge'],
  12: ['cs_private_boss_challenge'],
  13: ['cs_escort_perform'],
};

/**
 * Turns deeds around, from request name to task number. A name has to stand under one task only,
 * since a second entry would replace the first in the map.
 */
const taskOf = new Map(Object.entries(deeds).flatMap(([task, names]) => names.map((name) => [name, Number(task)])));

/** Whether the request is one that tasks of the day ask for. */
export const isDailyDeed = (request: RequestName): boolean => taskOf.has(request);

/** The number of the task that the request counts for. */
export const dailyTaskOf = (request: RequestName): number | undefined => taskOf.get(request);

/** Once more, as long as it counts. */
function countTask(player: Player, task: number): void {
  const { today, medal } = dailyPlay(player);
  const { maxtimes, exp: points = 0 } = DailyProgressConfig[task]!;
  const done = today.done[task] ?? 0;
  // Past the limit a deed brings no points either, so repeating one task cannot fill the medal or
  // the office.
  if (done >= maxtimes) return;
  today.done[task] = done + 1;
  // One deed feeds three sums: today's points, which open boxes, the medal's experience, which
  // levels use up, and the office's points, which go on growing from day to day.
  today.points += points;
  medal.exp += points;
  office(player).points += points;
  player.push('sc_dailyTask_update', { exp: medal.exp, active: today.points, today: todaysTasks(player) });
  // The office has a message of its own, and its points have just changed.
  tellOffice(player);
}

/** Tasks of the day, the boxes for their points, and the medal. */
export const dailyTasks: Feature = {
  requests: {
    cs_dailyTask_reward_totay_daily(player, { no = 0 }) {
      const { today } = dailyPlay(player);
      const row = DailyProgressConfig[no];
      // The reward asks for the full number: with maxtimes 3, two are not enough. The defaulted no
      // is refused here if the table has no such row.
      if (!row || (today.done[no] ?? 0) < row.maxtimes) return player.refuse('任务未完成');
      if (today.taken.includes(no)) player.refuse('奖励已领取');
      give(player, row.reward ?? []);
      today.taken.push(no);
      player.push('sc_dailyTask_update', { today: todaysTasks(player) });
    },

    cs_dailyTask_activity_reward(player, { rewardNo = 0 }) {
      const { today } = dailyPlay(player);
      const row = DailyActiveConfig[rewardNo];
      if (!row || today.points < row.target) return player.refuse('活跃度不足');
      // The box with id 1 is marked by 0b10, and the one with id 3 by 0b1000. The client gets the
      // whole mask back.
      const bit = 1 << row.id;
      if (today.boxes & bit) player.refuse('奖励已领取');
      give(player, row.reward);
      today.boxes |= bit;
      return { ret: true, activityReward: today.boxes };
    },

    cs_dailyTask_up_level(player) {
      const { medal } = dailyPlay(player);
      const next = DailyAttrsConfig[medal.level + 1];
      if (!next || medal.exp < next.proexp) return player.refuse('活跃度不足，无法升级');
      give(player, next.rewards ?? []);
      // Only the need of the new level is taken off, and the rest counts towards the next: 190
      // against a need of 150 leaves 40. A request raises one level at most.
      medal.exp -= next.proexp;
      medal.level++;
      // The medal's level decides its attributes, so the player's strength has to be told anew.
      tellStrength(player);
      return { ret: true, lv: medal.level, exp: medal.exp };
    },
  },

  answered(player, request) {
    // There may be no request name, and most requests belong to no task. Task numbers start at 1,
    // so a plain truth check is enough.
    const task = request && dailyTaskOf(request);
    if (task) countTask(player, task);
  },

  enter: tellDay,
  newDay: tellDay,

  veteran(player) {
    const own = dailyPlay(player);
    // Without an offer, leftOf would find nothing to make up for. Tasks not named in yesterday
    // count as missed in full.
    Object.assign(own, { offer: player.server.openDay, yesterday: { 1: 2, 2: 3, 6: 1 } });
    Object.assign(own.medal, { level: 6, exp: 190 });
    // Task 2 and the box with id 1 are already marked as taken, while other finished tasks still
    // have their rewards waiting.
    Object.assign(own.today, { done: { 1: 2, 2: 5, 3: 1, 5: 3, 6: 2, 8: 1 }, taken: [2], points: 71, boxes: 0b10 });
    Object.assign(own.today, { peace: { num: 134, reward: 0b10 }, team: { num: 1, reward: 0 } });
  },

  commands: {
    /** As if a task were done once more: `daily 2`. */
    daily(player, task = 1) {
      if (!DailyProgressConfig[task]) player.refuse('没有这个任务');
      countTask(player, task);
    },
  },
};
