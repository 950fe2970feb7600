import type { TradeRow } from '../../../../src/activity/types/exchange/ActivityType10Data';
import type { CoinRow } from '../../../../src/activity/types/exchange/ActivityType58Data';
import type { ExchangeRow } from '../../../../src/activity/types/exchange/ExchangeData';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { MoneyConst } from '../../../../src/core/money/MoneyConst';
import { coins, give, ingots, item } from '../../../goods/trade';
import { type ActivityKind, activityKind } from '../kind';
import type { OwnActivity } from '../own';

/** How often each row was taken. */
interface State {
  taken: number[];
  /** The day of the server for which that holds. */
  day: number;
}

const numbered = <Row>(rows: readonly Row[]) => rows.map((row, at) => ({ ...row, index: at + 1 }));

const trading = {
  idKey: 'Id',
  begin: ({ server }, rows) => ({ taken: rows.map(() => 0), day: server.openDay }),
  tell: ({ state }) => ({ data: state.taken }),
  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const { cost, reward = [], count = Infinity } = rows[index1 - 1] ?? player.refuse('奖励不存在');
    const taken = state.taken[index1 - 1] ?? 0;
    if (taken >= count) player.refuse('兑换次数已达上限！');
    own.exchange(cost ? [cost] : [], reward);
    state.taken[index1 - 1] = taken + 1;
  },
} satisfies Partial<ActivityKind<State, Partial<ExchangeRow>>>;

/** Limits begin anew each day, also for who was away at midnight; those of some rows are for good. */
function renew({ player, rows, state }: OwnActivity<State, Partial<TradeRow>>): void {
  const { openDay } = player.server;
  if (state.day === openDay) return;
  state.taken = rows.map(({ type }, at) => (type === 1 ? (state.taken[at] ?? 0) : 0));
  state.day = openDay;
}

const event = { actGroup: 8, mainIcon: 'ui_A_hdjs', openLV: 9 } as const;

const trades = (material: number, ...rows: [cost: number, count: number, text: string, ...reward: RewardEntry[]][]) =>
  numbered(rows.map(([cost, count, text, ...reward]) => ({ cost: item(material, cost), count, text, reward })));

const exchangeable = [
  [1, 5, '铜钱满仓', coins(50000)],
  [5, 3, '武将突破', item(1001002, 10), item(1001003, 2)],
  [10, 2, '观星问天', item(1001058), item(1001057, 20), coins(80000)],
  [30, 1, '天命所归', item(1001011, 2), ingots(300)],
  [2, 10, '百炼成钢', item(200002, 15)],
] as const;

const goods = (reward: RewardEntry, price: number, before: number, count: number, type = 0) => ({
  cost: ingots(price),
  price: before,
  count,
  type,
  reward: [reward],
  tag: `ui_sb_zk_${Math.round((10 * price) / before)}`,
});

const exchanges = activityKind<State, Partial<TradeRow>>({
  ...trading,
  type: 10,
  samples: [
    {
      id: 1001,
      show: { ...event, name: '限时兑换', icon: 'ui_hd_xsdh', img: 'ui_hd_bg_xsdh', sortValue: 1 },
      rows: trades(1001001, ...exchangeable.map(([...row]) => row as [number, number, string, ...RewardEntry[]])),
      days: 60,
    },
    {
      id: 1002,
      show: { ...event, style: 2, name: '折扣商店', icon: 'ui_hd_zksd', img: 'ui_hd_bg_zksd', sortValue: 2 },
      rows: numbered([
        goods(item(1001001, 10), 500, 1000, 5),
        goods(item(200002, 50), 90, 100, 10),
        goods(item(1001010), 300, 600, 2, 1),
        goods(item(1001011), 880, 1100, 1, 1),
        goods(item(4101), 200, 250, 3),
        goods(item(1001003, 20), 140, 200, 5),
        goods(item(1001058), 60, 100, 5),
        goods(item(200007, 2), 40, 80, 5),
      ]),
      days: 60,
    },
    {
      id: 1003,
      show: { ...event, style: 3, name: '旧物换新', icon: 'ui_hd_jwhx', img: 'ui_hd_bg_jwhx', sortValue: 3 },
      rows: trades(
        200002,
        [20, 5, '以精炼石换取强化石', item(200001, 60)],
        [50, 3, '以精炼石换取招贤令', item(1001001, 2)],
        [100, 1, '以精炼石换取群英帖与聚将石', item(1001010), item(1001003, 5)],
      ),
      days: 60,
    },
  ],

  enter: renew,
  newDay: renew,

  veteran({ player, rows, state }) {
    const [{ cost, count = 0 } = {}] = rows;
    if (cost?.type === 1) give(player, [{ ...cost, count: 8 }]);
    state.taken[0] = count;
  },
});

const gathered = (count: number) => ({ type: 0, id: MoneyConst.FriendCion, count });

const currency = activityKind<State, Partial<CoinRow>>({
  ...trading,
  type: 58,
  samples: [
    {
      id: 5801,
      show: { ...event, name: '以友会友', icon: 'ui_hd_yyhy', img: 'ui_hd_bg_yyhy', sortValue: 5 },
      rows: numbered([
        { cost: gathered(10), count: 5, reward: [item(1001001)], moneytype: MoneyConst.FriendCion },
        { cost: gathered(50), count: 2, reward: [item(1001001, 5), item(200002, 30)], lpicture: 'ui_hd_chaozhi' },
        { cost: gathered(100), count: 1, reward: [item(1001010), item(1001003, 10), ingots(100)] },
        { cost: gathered(5), reward: [coins(10000)] },
      ]),
      days: 60,
    },
  ],
  veteran({ player, state }) {
    give(player, [gathered(60)]);
    state.taken = [5, 1, 0, 3];
  },
});

export const kinds = [exchanges, currency];
