/*
 * Defines two kinds of paid gifts: one purchase that opens a list of task rewards, and a row of
 * gifts bought one after another as the days pass. In both, `paid` checks a payment against the
 * state and answers false if it does not fit, while `reward` hands out the goods later and notes
 * that they were taken. Rows are numbered from 1 but kept in arrays from 0, so the code subtracts
 * 1 from a client's index, and the state lists must keep the order of the rows.
 */
import { priceOf } from '../../../../sample/tables/payItems';
import type { TaskGiftRow } from '../../../../src/activity/types/gifts/ActivityType3Data';
import type { DailyGiftRow } from '../../../../src/activity/types/gifts/ActivityType19Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { coins, ingots, item } from '../../../goods/trade';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';
import { arenaFights, countBefore, progressSince, recruits, stages } from '../progress';

type Task = Partial<Omit<TaskGiftRow, 'condition'>> & { condition?: { type: number; value: number } };

interface TaskState {
  isBought: boolean;
  /** What was done before the activity, by task. */
  before: number[];
  taken: number[];
}

/** A part of the gift that comes with a task. */
const task = (text: string, type: number, value: number, ...reward: RewardEntry[]): Task => ({
  text,
  condition: { type, value },
  reward,
});

/**
 * A row without a condition counts as 0. As `reward` also asks for 0 there, the first row can be
 * claimed as soon as the gift is bought.
 */
const progressOf = ({ player, state }: OwnActivity<TaskState, Task>, { condition }: Task, at: number) =>
  condition ? progressSince(player, condition.type, state.before[at]) : 0;

const taskGift = activityKind<TaskState, Task>({
  type: 3,
  idKey: 'id',
  samples: [
    {
      id: 301,
      show: { ischarge: true, openLV: 10 },
      rows: [
        { text: '购买立得', recharge: priceOf(2201).rechargeid, reward: [ingots(100), item(1001001, 5)] },
        task('高级招募', recruits, 10, item(1001001, 5), coins(100_000)),
        task('竞技场挑战', arenaFights, 5, item(200002, 50), ingots(50)),
        task('通关主线', stages, 40, item(1001010), item(4101, 2), ingots(100)),
      ].map((row, at): Task => ({ ...row, index: at + 1 })),
    },
  ],

  // `before` holds one number for each row, with 0 for rows without a condition, because
  // `progressOf` looks it up by the row's position.
  begin: (player, rows) => ({
    isBought: false,
    before: rows.map(({ condition }) => (condition ? countBefore(player, condition.type) : 0)),
    taken: [],
  }),

  tell(own) {
    const { rows, state } = own;
    return {
      status: Number(state.isBought),
      checklist: rows.map(({ index = 0 }) => state.taken.includes(index)),
      taskcond: rows.map((row, at) => ({ type: row.condition?.type, value: progressOf(own, row, at) })),
    };
  },

  paid({ rows, state }, payId) {
    // The payment is compared with the first row, which alone carries the price of the whole gift.
    // A second purchase is turned down.
    if (rows[0]?.recharge !== payId || state.isBought) return false;
    state.isBought = true;
    return true;
  },

  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    // A missing index becomes 0 and reads position -1, which holds nothing, so it is refused like
    // an index past the end. The checks below rely on `refuse` not returning.
    const row = rows[index1 - 1] ?? player.refuse('奖励不存在');
    if (!state.isBought) player.refuse('请先购买礼包');
    if (state.taken.includes(index1)) player.refuse('奖励已领取');
    if (progressOf(own, row, index1 - 1) < (row.condition?.value ?? 0)) player.refuse('任务未完成');
    own.give(row.reward ?? []);
    // Noted after giving, so a reward stays claimable if `give` throws.
    state.taken.push(index1);
  },

  /** Has bought it, and done one of the tasks. */
  veteran({ state }) {
    state.isBought = true;
    state.before[1] = -12;
    state.before[2] = -3;
    // 1 is the row that comes with the purchase itself; the rewards of the tasks are still to be
    // claimed.
    state.taken = [1];
  },
});

type Gift = Partial<DailyGiftRow>;

/** By gift: nothing yet, bought, taken. */
const [open, bought, taken] = [0, 3, 4];

const gift = (picture: string, ...rewards: RewardEntry[]): Gift => ({
  picture,
  gift: rewards,
  icon: 'ui_zjm_syth',
  rechargeid: priceOf(2202).rechargeid,
});

const dailyGift = activityKind<{ gifts: number[] }, Gift>({
  type: 19,
  samples: [
    {
      id: 1901,
      show: { ischarge: true, openLV: 14 },
      rows: [
        gift('y-yyg_ditu1', ingots(188), item(1001001, 5), coins(100_000)),
        gift('y-yyg_ditu2', item(1001010), item(200002, 60), item(4101, 2)),
        gift('y-yyg_ditu3', item(1001010, 2), ingots(288), item(200003, 20), coins(300_000)),
      ].map((row, at) => ({ ...row, index: at + 1 })),
    },
  ],

  // One entry for each row, in the same order, since `paid` and `reward` use the same position for
  // both lists.
  begin: (_player, rows) => ({ gifts: rows.map(() => open) }),

  tell: ({ day, state }) => ({ today: day, data: state.gifts }),

  /** The next one can be bought when its day has come and the one before was taken. */
  paid({ day, rows, state }, payId) {
    // Finds the first gift that was not taken. With [4, 0, 0] this is position 1: on day 1 it is
    // turned down, as 1 >= 1, and on day 2 it can be bought. With [3, 0, 0] the first gift is
    // still waiting to be taken, so nothing can be bought, and -1 means that all were taken.
    const at = state.gifts.findIndex((one) => one !== taken);
    if (at < 0 || state.gifts[at] === bought || at >= day || rows[at]?.rechargeid !== payId) return false;
    state.gifts[at] = bought;
    return true;
  },

  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    // This one check covers gifts that were not bought, gifts already taken and indexes outside
    // the list, as none of these reads as `bought`.
    if (state.gifts[index1 - 1] !== bought) player.refuse('奖励不可领取');
    own.give(rows[index1 - 1]?.gift ?? []);
    state.gifts[index1 - 1] = taken;
  },

  /** Has bought the first one. */
  veteran({ state }) {
    state.gifts[0] = bought;
  },
});

export const kinds = [taskGift, dailyGift];
