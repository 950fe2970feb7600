import { priceOf } from '../../../../sample/tables/payItems';
import type { CardDay } from '../../../../src/activity/types/weekCard/ActivityType9Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { daySeconds } from '../../../game/times';
import { coins, ingots, item } from '../../../goods/trade';
import { collectDays, sendRest } from '../../mail/rest';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';

type Row = Partial<CardDay>;

interface State {
  /** The activity's day on which the card was bought, 0 for none. */
  bought: number;
  hasTakenFirst: boolean;
  /** The last day of the card whose reward was taken. */
  taken: number;
}

const [waits, isTaken] = [0, 1];

/** The card's day today, from 1; 0 for who has none. */
const dayOf = ({ day, state }: OwnActivity<State, Row>) => (state.bought ? day - state.bought + 1 : 0);

const canTake = (own: OwnActivity<State, Row>) => dayOf(own) > own.state.taken && dayOf(own) <= own.rows.length;

/** Days on which he has not come, or has not taken anything, come by mail. */
function payMissed(own: OwnActivity<State, Row>): void {
  const { player, rows, run, state } = own;
  if (!state.bought || state.taken >= rows.length) return;
  const first = player.server.openDay - dayOf(own) + state.taken + 1;
  const claims = { cs_get_activity_reward: rows.map((_, at) => ({ id: run.id, index1: at + 1 })) };
  sendRest(player, '周卡奖励', [{ reward: collectDays(player, first, claims) }], run.sample.show.name);
}

/** The card's days, of which the first says what it is. */
const card = (first: Row, ...days: RewardEntry[][]): Row[] =>
  days.map((dailyreward, at) => ({ dailyreward, ...(at === 0 && { ...first, time: days.length }) }));

const weekCard = activityKind<State, Row>({
  type: 9,
  samples: [
    {
      id: 901,
      show: { actGroup: 1001, mainIcon: 'ui_zjm_czzk', ischarge: true, openLV: 24 },
      rows: card(
        { ...priceOf(901), reward: [item(1001001, 10), ingots(300)], pic1: 'ui_hd_zk_ljhd', pic2: 'ui_hd_zk_mrlq' },
        [item(1001001, 2), coins(20000)],
        [item(1001001, 2), item(200002, 10)],
        [item(1001001, 3), coins(40000)],
        [item(1001001, 3), item(200002, 20)],
        [item(1001001, 4), coins(60000)],
        [item(1001001, 4), item(200002, 30)],
        [item(1001001, 10), item(1001010), ingots(100)],
      ),
      days: 60,
    },
    {
      id: 902,
      show: {
        actGroup: 6,
        mainIcon: 'ui_A_thlb',
        name: '超值周卡',
        icon: 'ui_hd_czzk',
        img: 'ui_hd_bg_czzk',
        ischarge: true,
        openLV: 8,
        sortValue: 1,
      },
      rows: card(
        { ...priceOf(902), reward: [ingots(680), item(1001010, 2), item(4101, 2)] },
        ...Array.from({ length: 7 }, (_, at) => [ingots(100), item(200002, 10 * (at + 1)), coins(50000)]),
      ),
      days: 60,
    },
  ],

  begin: () => ({ bought: 0, hasTakenFirst: false, taken: 0 }),

  /** Whoever has bought it is told of it to its last day, and after that. */
  isOpen: (own) => own.isInTime || own.state.bought > 0,

  enter: payMissed,
  newDay: payMissed,

  tell: (own) => ({
    today: own.day,
    count: own.state.bought,
    rebateState: own.state.bought > 0 && !canTake(own),
    status: own.state.hasTakenFirst ? isTaken : waits,
  }),

  paid({ day, rows, run, player, state }, payId) {
    const [{ rechargeid, time = 0 } = {}] = rows;
    const isSold = player.server.time < run.startTime + time * daySeconds;
    if (rechargeid !== payId || state.bought || !isSold) return false;
    state.bought = day;
    return true;
  },

  /** 0 is what buying it brings, any other number a day of the card. */
  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    if (!state.bought) player.refuse('请先购买');
    if (index1 === 0) {
      if (state.hasTakenFirst) player.refuse('奖励已领取');
      own.give(rows[0]?.reward ?? []);
      state.hasTakenFirst = true;
      return;
    }
    if (index1 !== dayOf(own) || !canTake(own)) player.refuse('奖励不可领取');
    own.give(rows[index1 - 1]?.dailyreward ?? []);
    state.taken = index1;
  },

  /** Has bought it the day before yesterday. */
  veteran({ day, state }) {
    Object.assign(state, { bought: Math.max(1, day - 2), hasTakenFirst: true, taken: Math.min(2, day - 1) });
  },
});

export const kinds = [weekCard];
