/*
 * Defines activities in which a player reaches numbers of deeds, such as recruits, fights, stages
 * or money paid, and takes a reward for each target. The lists of targets are built once and put
 * together differently for the sample activities. When an activity begins for a player, the count
 * of each row's deed is noted in before, and progress is measured against that note. A row's place
 * in the list ties everything together: it selects the entry in before, and one more than it is
 * the number that a client asks with and that taken holds.
 */
import type { TargetRow } from '../../../../src/activity/types/targets/ActivityType74Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { coins, ingots, item } from '../../../goods/trade';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';
import { arenaFights, countBefore, progressSince, recharged, recruits, stages } from '../progress';

type Row = Partial<TargetRow>;

interface State {
  /** What was done before the activity, by target. */
  before: number[];
  /** Targets whose reward was taken. */
  taken: number[];
}

/** The ways to where targets are reached. */
const ways: Readonly<Record<number, number>> = {
  [recharged]: 1050,
  [recruits]: 1052,
  [arenaFights]: 1033,
  [stages]: 30010,
};

/** Some targets of one kind, each with its text and reward. */
const steps = (type: number, text: (value: number) => string, ...goals: [value: number, ...reward: RewardEntry[]][]) =>
  goals.map(
    ([value, ...reward]): Row => ({ condition: { type, value }, dec: text(value), reward, faceid: ways[type] ?? 0 }),
  );

/**
 * A row without a condition has type 0.
 */
const typeOf = ({ condition }: Row) => condition?.type ?? 0;

/** Type of targets that ask for a number of the activity's other targets. */
const others = 1;

/**
 * How far the player has come with one row. Ordinary rows compare the deeds of the player with the
 * count noted in before at the same place. A row of type others counts the reached rows instead:
 * with recruits and fights reached and stages not, it gives 2.
 */
function progressOf(own: OwnActivity<State, Row>, row: Row, at: number): number {
  if (typeOf(row) !== others) return progressSince(own.player, typeOf(row), own.state.before[at]);
  const isReached = (one: Row, index: number) => progressOf(own, one, index) >= (one.condition?.value ?? 0);
  // Rows of type others are left out before they are measured, which also ends the recursion after
  // one step, since a row of this kind would otherwise ask for itself.
  return own.rows.filter((one, index) => typeOf(one) !== others && isReached(one, index)).length;
}

/**
 * Deeds a veteran is credited with. They reach the recruiting targets for 1, 10 and 30, but not
 * the one for 60.
 */
const deedsOfVeteran: Readonly<Record<number, number>> = { [recruits]: 35, [arenaFights]: 12, [recharged]: 6 };

/**
 * Gives copies of the rows their ids, from 1. It has to be applied last, to the finished list,
 * because reward finds a row by its place while tell looks up its id in taken; both must be the
 * same number. The copies let one list serve several activities.
 */
const numbered = (rows: readonly Row[]): Row[] => rows.map((row, at) => ({ ...row, id: at + 1 }));

/**
 * Order matters here: one activity takes the first two of these, and the heroic list picks the
 * second, for 10 recruits, by its place. A target inserted in front would change both.
 */
const recruiting = steps(
  recruits,
  (value) => `累计高级招募${value}次`,
  [1, item(1001001), coins(20000)],
  [10, item(1001001, 2), coins(50000), ingots(50)],
  [30, item(1001001, 5), ingots(100)],
  [60, item(1001001, 8), item(200002, 50), ingots(200)],
  [100, item(1001001, 15), item(200002, 80), ingots(500)],
  [200, item(1001001, 30), item(200002, 120), item(4101, 5), ingots(1000)],
);
/**
 * The heroic list uses the second of these, for 5 fights.
 */
const fighting = steps(
  arenaFights,
  (value) => `竞技场挑战${value}次`,
  [1, coins(20000)],
  [5, item(200002, 10), coins(50000)],
  [20, item(200002, 30), ingots(100)],
);
/**
 * The heroic list uses the third of these, for stage 60. Together with the fights they fill the
 * first page of the traded list, whose tab is reckoned from the lengths of both.
 */
const marching = steps(
  stages,
  (value) => `通关主线第${value}关`,
  [5, item(200002, 10), coins(30000)],
  [20, item(200002, 20), coins(80000), ingots(30)],
  [60, item(200002, 60), ingots(100)],
);
/**
 * The first of these also opens the list of activity 741, so a recharge of 6 brings its first
 * reward.
 */
const paying = steps(
  recharged,
  (value) => `活动期间累计充值${value}元`,
  [6, ingots(60), item(1001001)],
  [98, ingots(500), item(1001001, 5), item(200002, 50)],
  [648, ingots(3000), item(1001001, 20), item(4101, 10)],
);

/** What heads each, and the best of its rewards, come first. */
const royal = steps(
  recharged,
  (value) => `累计充值${value}元`,
  [98, item(1001010), ingots(500), item(200002, 50)],
  [328, item(4101, 5), item(1001010, 2), ingots(1500), item(200002, 100)],
  [648, item(1001011, 2), item(1001010, 3), item(4101, 10), ingots(3000)],
  [1280, item(1001011, 5), item(1001010, 6), item(4101, 20), ingots(6000)],
).map(
  (row, at): Row => ({
    ...row,
    slogan: `ui_zzhl_hf${Math.min(at, 2) + 1}`,
    picture: `ui_zzhl_bg${Math.min(at, 2) + 1}`,
  }),
);

/** Three targets that show how far the player has come with each, and the prize for all of them. */
const heroic = [
  ...[recruiting[1]!, fighting[1]!, marching[2]!].map(
    (row, at): Row => ({
      ...row,
      dec: `${['高级招募', '竞技场挑战', '通关主线关卡'][at]}：%a/${row.condition?.value}`,
      rewardshow: row.reward?.slice(0, 1),
    }),
  ),
  ...steps(others, () => '完成全部目标', [3, item(200_033), ingots(500)]),
].map((row): Row => ({ ...row, grandprize: [item(200_033)] }));

/** Targets that are traded for something, on two pages. */
const traded = [...fighting, ...marching, ...paying].map(
  (row, at): Row => ({
    ...row,
    tab: at < fighting.length + marching.length ? 1 : 2,
    showitem: row.reward?.slice(-1),
  }),
);

/**
 * Shared by the activities that stand together in one group; each adds its own name, pictures and
 * place.
 */
const event = { actGroup: 2, mainIcon: 'ui_A_kfhd', openLV: 6 } as const;

const targets = activityKind<State, Row>({
  type: 74,
  idKey: 'index',
  samples: [
    {
      id: 741,
      show: { ...event, name: '秣马厉兵', icon: 'ui_hd_mmlb', img: 'ui_hd_bg_mmlb', sortValue: 2, showendtime: true },
      rows: numbered([...paying.slice(0, 1), ...fighting, ...marching, ...recruiting.slice(0, 2)]),
      days: 60,
    },
    {
      id: 742,
      show: {
        ...event,
        style: 2,
        name: '摇钱树',
        icon: 'ui_hd_yqs',
        img: 'ui_hd_bg_yqs',
        sortValue: 3,
        param: { rankActId: 402 },
      },
      rows: numbered(recruiting),
      days: 60,
    },
    {
      id: 743,
      show: { ...event, style: 3, name: '狂暴之路', icon: 'ui_hd_kbzl', img: 'ui_hd_bg_kbzl', sortValue: 4 },
      rows: numbered(traded),
      days: 60,
    },
    {
      id: 744,
      show: { ...event, style: 4, name: '武将招募', icon: 'ui_hd_wjzm', img: 'ui_hd_bg_wjzm', sortValue: 5 },
      rows: numbered(recruiting),
      days: 60,
    },
    // Begins while somebody who has just started the server plays, and one that is over.
    {
      id: 745,
      show: { ...event, name: '沙场点兵', icon: 'ui_hd_mmlb', img: 'ui_hd_bg_mmlb', sortValue: 6 },
      rows: numbered(fighting),
      begins: 2,
      days: 3,
    },
    {
      id: 746,
      show: { ...event, name: '旧日战功', icon: 'ui_hd_mmlb', img: 'ui_hd_bg_mmlb', sortValue: 7 },
      rows: numbered(marching),
      begins: -72,
      days: 2,
    },
    // Stands beside the gifts for levels.
    {
      id: 747,
      show: {
        actGroup: 5,
        mainIcon: 'ui_zjm_xshd',
        openLV: 8,
        name: '开服征战',
        icon: 'ui_hd_kbzl',
        img: 'ui_hd_bg_kbzl',
        param: { typeText: 'opening' },
      },
      rows: numbered(marching),
      days: 7,
    },
    // These two have windows of their own.
    { id: 95, show: { ischarge: true, openLV: 15 }, rows: numbered(heroic), days: 60 },
    {
      id: 302,
      show: { actGroup: 1004, mainIcon: 'ui_zjm_zzhl', ischarge: true, openLV: 30 },
      rows: numbered(royal),
    },
  ],

  // One entry for each row, in the order of the rows, as progressOf reads them by place. Rows with
  // the same type get equal entries.
  begin: (player, rows) => ({ before: rows.map((row) => countBefore(player, typeOf(row))), taken: [] }),

  tell(own) {
    const { rows, state } = own;
    // Both lists follow the order of the rows. The first tells progress even for rewards already
    // taken, the second which were taken.
    return {
      taskcond: rows.map((row, at) => ({ type: typeOf(row), value: progressOf(own, row, at) })),
      checklist: rows.map(({ id = 0 }) => state.taken.includes(id)),
    };
  },

  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    // Numbers from 1 become places from 0; 0, negative and too large numbers find no row and are
    // refused.
    const row = rows[index1 - 1] ?? player.refuse('奖励不存在');
    if (state.taken.includes(index1)) player.refuse('奖励已领取');
    // The same measure that tell sends decides here, so the prize for other targets opens when
    // those are reached, whether or not their rewards were taken.
    if (progressOf(own, row, index1 - 1) < (row.condition?.value ?? 0)) player.refuse('未达到条件');
    own.give(row.reward ?? []);
    // Noted after giving, so a call that fails while giving leaves the reward open.
    state.taken.push(index1);
  },

  /** Has come half of the way, and taken the first reward. */
  veteran({ player, rows, state }) {
    // Lowers the starting count to make deeds appear done: with 0 recruits so far, 35 credited
    // ones give -35. The upper bound of 0 keeps earlier deeds counting too: 50 recruits less 35
    // would be 15, and becomes 0.
    state.before = rows.map((row) =>
      Math.min(0, countBefore(player, typeOf(row)) - (deedsOfVeteran[typeOf(row)] ?? 0)),
    );
    state.taken = [1];
  },
});

export const kinds = [targets];
