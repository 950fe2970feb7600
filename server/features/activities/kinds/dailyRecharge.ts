import type { RechargeTier } from '../../../../src/activity/types/recharge/ActivityType2Data';
import type { RechargeDays } from '../../../../src/activity/types/recharge/ActivityType15Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { coins, ingots, item } from '../../../goods/trade';
import { sendRest } from '../../mail/rest';
import { rechargedOn } from '../../recharges';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';

type Tier = Partial<RechargeTier>;

interface Today {
  /** The activity's day on which these tiers were taken. */
  day: number;
  taken: number[];
}

const days = 60;
const event = { actGroup: 7, mainIcon: 'ui_A_czhk', ischarge: true, openLV: 8 } as const;

const tier = (index: number, recharge: number, ...reward: RewardEntry[]): Tier => ({ index, recharge, reward });

/** Each day of the week something else comes with the ingots. */
const extras = [item(1001001, 2), item(200002, 20), item(1001003, 5), item(4101)];
const tiersByDay = Array.from({ length: days }, (_, at) => {
  const extra = extras[at % extras.length]!;
  const times = (count: number) => ({ ...extra, count: extra.count * count });
  return [
    tier(1, 6, ingots(30), extra),
    tier(2, 30, ingots(100), times(3), coins(50000)),
    tier(3, 98, ingots(300), times(8), coins(100000)),
  ];
});

/** The same on each day. */
const firstTiers = Array.from({ length: days }, () => [
  tier(1, 6, item(1001001, 3), ingots(60)),
  tier(2, 30, item(1001001, 10), item(200002, 30), ingots(200)),
  tier(3, 68, item(1001010), item(200002, 50), coins(200000)),
]);

/** After the last day of the table it begins anew. */
const rowOf = (day: number, { length }: readonly Tier[][]) => ((day - 1) % length) + 1;
const tiersOf = ({ rows }: OwnActivity<Today, Tier[]>, day: number) => rows[rowOf(day, rows) - 1] ?? [];

/** What was paid for on the last day that the player has seen, and not taken. */
function restOf(own: OwnActivity<Today, Tier[]>): Tier[] {
  const { player, day, state } = own;
  if (!own.isUnlocked) return [];
  const recharged = rechargedOn(player, player.server.openDay - day + state.day);
  return tiersOf(own, state.day).filter(
    ({ index = 0, recharge = 0 }) => recharge <= recharged && !state.taken.includes(index),
  );
}

/** The tiers taken today. Those of the day before that are left come by mail. Days after the activity count as none. */
function takenOf(own: OwnActivity<Today, Tier[]>): number[] {
  const { player, run, state } = own;
  const day = own.isInTime ? own.day : 0;
  if (state.day === day) return state.taken;
  const rest = restOf(own);
  Object.assign(state, { day, taken: [] });
  sendRest(player, '每日充值奖励', rest, run.sample.show.name);
  return state.taken;
}

const dailyRecharge = activityKind<Today, Tier[]>({
  type: 2,
  idKey: 'id',
  samples: [
    {
      id: 222,
      show: { actGroup: 1002, mainIcon: 'ui_zjm_bt_xssc', ischarge: true, openLV: 10 },
      rows: firstTiers,
      days,
    },
    { id: 202, show: { actGroup: 1003, ischarge: true, openLV: 26 }, rows: tiersByDay },
    {
      id: 221,
      show: { ...event, name: '每日累充', icon: 'ui_hd_mrlc', img: 'ui_hd_bg_mrlc', sortValue: 1 },
      rows: tiersByDay,
      days,
    },
  ],

  begin: () => ({ day: 0, taken: [] }),

  tell(own) {
    const recharged = rechargedOn(own.player);
    const taken = takenOf(own);
    const countlist = tiersOf(own, own.day).map(({ index = 0, recharge = 0 }) => ({
      index,
      count: Number(recharged >= recharge),
      rewardcnt: Number(taken.includes(index)),
    }));
    return { today: rowOf(own.day, own.rows), count: recharged, countlist };
  },

  reward(own, { index1 = 0 }) {
    const { player } = own;
    const found = tiersOf(own, own.day).find(({ index }) => index === index1) ?? player.refuse('奖励不存在');
    const taken = takenOf(own);
    if (taken.includes(index1)) player.refuse('奖励已领取');
    if (rechargedOn(player) < (found.recharge ?? 0)) player.refuse('未达到条件');
    own.give(found.reward ?? []);
    taken.push(index1);
  },

  veteran({ day, state }) {
    Object.assign(state, { day, taken: [1] });
  },
});

type Row = Partial<RechargeDays>;

interface State {
  taken: number[];
}

const steps = (dangwei: number, ...rewards: [day: number, ...reward: RewardEntry[]][]): Row[] =>
  rewards.map(([day, ...reward]) => ({ dangwei, day, dese: `累计${day}天每日充值${dangwei}元`, reward }));

/** The days of the activity on which so much was recharged. */
const countDays = ({ day, player }: OwnActivity<State, Row>, { dangwei = 0 }: Row): number => {
  const { openDay } = player.server;
  return Array.from({ length: day }, (_, ago) => rechargedOn(player, openDay - ago)).filter((sum) => sum >= dangwei)
    .length;
};

const continuousRecharge = activityKind<State, Row>({
  type: 15,
  idKey: 'Id',
  samples: [
    {
      id: 1501,
      show: { ...event, name: '连续充值', icon: 'ui_hd_lxcz', img: 'ui_hd_bg_lxcz', sortValue: 2 },
      rows: [
        ...steps(
          30,
          [1, item(1001001, 3), coins(50000)],
          [3, item(1001001, 10), ingots(300)],
          [7, item(1001010, 2), item(4101, 5), ingots(600)],
        ),
        ...steps(6, [1, item(1001001), coins(20000)], [3, item(1001001, 3), ingots(50)], [5, item(200002, 80)]),
        ...steps(98, [1, item(1001010), ingots(200)], [3, item(1001011, 2), item(4101, 10), ingots(1000)]),
      ].map((row, at) => ({ ...row, index: at + 1 })),
      days,
    },
  ],

  begin: () => ({ taken: [] }),

  tell: (own) => ({
    count: rechargedOn(own.player),
    countlist: own.rows.map((row) => ({
      index: row.index ?? 0,
      count: countDays(own, row),
      rewardcnt: Number(own.state.taken.includes(row.index ?? 0)),
    })),
  }),

  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const row = rows[index1 - 1] ?? player.refuse('奖励不存在');
    if (state.taken.includes(index1)) player.refuse('奖励已领取');
    if (countDays(own, row) < (row.day ?? Infinity)) player.refuse('未达到条件');
    own.give(row.reward ?? []);
    state.taken.push(index1);
  },

  veteran({ state }) {
    state.taken = [1];
  },
});

export const kinds = [dailyRecharge, continuousRecharge];
