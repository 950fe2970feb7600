/*
 * Lets a player shake a tree for coins and take boxes earned by the day's shakes. Both requests
 * work on the same daily state: a shake is checked against its limit, exchanged and then counted,
 * and the sum of the counts decides which boxes may be taken. Every change ends in tell, which
 * also runs on entering and when a new day begins.
 */
import { CashCowBoxConfig, yqsBaseConfig, yqsRewardConfig } from '../../sample/tables/dailyWelfare';
import { DeblockingType } from '../../src/core/deblocking/DeblockingType';
import {
  type ShakeKind,
  shakeCost,
  shakeKinds,
  shakeLimits,
  shakeReward,
} from '../../src/recharge/welfare/daily/goldTree';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { dailySlice } from '../game/terms';
import { todayAt } from '../game/times';
import { exchange, give } from '../goods/trade';
import { levelOf } from './character';
import { refuseLocked } from './functions';
import { eachOf, untaken } from './mail/rest';

/** Today's shakes by kind, and how many of the boxes for them were taken. */
const goldTree = dailySlice(
  'goldTree',
  () => ({ shakes: [0, 0, 0], boxes: 0 }),
  untaken('摇钱树宝箱', { cs_cashCow_box_rewards: eachOf(CashCowBoxConfig, (boxid) => ({ boxid })) }),
);

const boxes = Object.values(CashCowBoxConfig);
const sum = (counts: readonly number[]) => counts.reduce((all, count) => all + count, 0);
/**
 * Counts the boxes whose threshold is met; a box without a count stays out of reach. The result is
 * compared with a boxid below, so ids must run from 1 in the order of rising counts.
 */
const earnedBy = (shakes: number) => boxes.filter((box) => shakes >= (box?.count ?? Infinity)).length;

function tell(player: Player): void {
  const { shakes, boxes: taken } = goldTree(player);
  const all = sum(shakes);
  const freetime = todayAt(player.server, '24:00');
  player.push('sc_cashCow_info', { shake: shakes, drawBin: [all, earnedBy(all), taken + 1], freetime });
}

/** It drops coins when it is shaken, some times a day. */
export const goldTrees: Feature = {
  requests: {
    cs_cashCow_shake(player, { type = 0 }) {
      refuseLocked(player, DeblockingType.TYPE_2134);
      if (!shakeKinds.includes(type as ShakeKind)) player.refuse('无法操作');
      const kind = type as ShakeKind;
      const { shakes } = goldTree(player);
      if (shakes[kind - 1]! >= (shakeLimits(yqsBaseConfig, player.server.openDay)[kind - 1] ?? 0)) {
        player.refuse('次数不足!');
      }
      // The exchange comes before the count, so that a refusal in it uses up no shake.
      exchange(player, shakeCost(yqsBaseConfig, kind), shakeReward(yqsRewardConfig[levelOf(player.actor)], kind));
      shakes[kind - 1]!++;
      tell(player);
    },

    /** They are taken one after the other. */
    cs_cashCow_box_rewards(player, { boxid = 0 }) {
      const own = goldTree(player);
      const box = CashCowBoxConfig[boxid] ?? player.refuse('奖励不存在');
      if (boxid <= own.boxes) player.refuse('奖励已领取');
      // With two boxes taken, only boxid 3 passes, and only once three are earned.
      if (boxid > own.boxes + 1 || boxid > earnedBy(sum(own.shakes))) player.refuse('次数不足!');
      give(player, box.box);
      own.boxes = boxid;
      tell(player);
    },
  },

  enter: tell,
  newDay: tell,

  veteran(player) {
    goldTree(player).shakes = [1, 2, 3];
    tell(player);
  },
};
