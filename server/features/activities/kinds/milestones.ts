/*
 * Rewards players for reaching totals of recruits or of spent ingots while an activity runs.
 * `begin` stores the lifetime count of the deed, and progress is what has been added since, so
 * `tell` and `reward` work it out anew from the same two numbers. The state holds no progress of
 * its own, just that starting count and the indexes of the rewards taken.
 */
import type { MilestoneRow } from '../../../../src/activity/types/bundles/ActivityType80Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { coins, ingots, item } from '../../../goods/trade';
import { countDeeds, ingotsSpent } from '../../deeds';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';
import { recruits } from '../progress';

type Row = Partial<MilestoneRow>;

interface State {
  /** What was done before the activity. */
  before: number;
  taken: number[];
}

const [byRecruits, bySpending] = [1, 2];

/**
 * The first row decides for the whole activity, so its rows must share one type. Anything but
 * `byRecruits`, even an empty list, counts spent ingots.
 */
const deedOf = ([first]: readonly Row[]) => (first?.type === byRecruits ? recruits : ingotsSpent);
/**
 * With 12 recruits before and 35 now, the progress is 23, which reaches the steps of 5 and 20 but
 * not that of 50.
 */
const progressOf = ({ player, rows, state }: OwnActivity<State, Row>) =>
  Math.max(0, countDeeds(player, deedOf(rows)) - state.before);

/**
 * Indexes follow the order of the arguments, from 1.
 */
const steps = (type: number, ...all: [count: number, ...reward: RewardEntry[]][]): Row[] =>
  all.map(([count, ...reward], at) => ({ type, index: at + 1, count, reward }));

const show = { actGroup: 8, openLV: 8 } as const;

const milestones = activityKind<State, Row>({
  type: 80,
  samples: [
    {
      id: 8001,
      show: { ...show, name: '招募有礼', icon: 'ui_hd_zmyl', img: 'ui_hd_bg_zmyl', sortValue: 81 },
      rows: steps(
        byRecruits,
        [5, item(1001001), coins(20000)],
        [20, item(1001001, 3), ingots(50)],
        [50, item(1001001, 6), ingots(100)],
        [100, item(1001010), item(200002, 50), ingots(300)],
        [200, item(1001010, 3), item(4101, 3), ingots(800)],
      ),
      days: 60,
    },
    {
      id: 8002,
      show: { ...show, name: '消费有礼', icon: 'ui_hd_xfyl', img: 'ui_hd_bg_xfyl', sortValue: 82 },
      rows: steps(
        bySpending,
        [100, coins(50000)],
        [500, item(200002, 20), coins(100000)],
        [2000, item(1001001, 5), item(200002, 50)],
        [10000, item(1001010, 2), item(4101, 5)],
      ),
      days: 60,
    },
  ],

  begin: (player, rows) => ({ before: countDeeds(player, deedOf(rows)), taken: [] }),

  tell(own) {
    const reached = progressOf(own);
    // `count` in the answer is a flag for having reached the step, not the number that the step
    // needs.
    const countlist = own.rows.map(({ index = 0, count = 0 }) => ({
      index,
      count: Number(reached >= count),
      rewardcnt: Number(own.state.taken.includes(index)),
    }));
    return { count: reached, countlist };
  },

  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const row = rows.find(({ index }) => index === index1) ?? player.refuse('奖励不存在');
    if (state.taken.includes(index1)) player.refuse('奖励已领取');
    // A row that names no count needs Infinity and so can't be claimed.
    if (progressOf(own) < (row.count ?? Infinity)) player.refuse('未达到条件');
    own.give(row.reward ?? []);
    state.taken.push(index1);
  },

  veteran({ player, rows, state }) {
    const [first, second] = rows;
    // Sets the progress to one more than the second step needs: 21 for recruits, where that step
    // is 20. With the first reward marked as taken, the second is left to claim.
    state.before = countDeeds(player, deedOf(rows)) - (second?.count ?? 0) - 1;
    state.taken = [first?.index ?? 1];
  },
});

export const kinds = [milestones];
