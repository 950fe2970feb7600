import { packId } from '../../../../sample/tables/payItems';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { daySeconds } from '../../../game/times';
import { coins, ingots, item } from '../../../goods/trade';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';

const days = 7;

interface Payout {
  withdrawal: readonly number[];
  withdrawal1: number;
}

interface Packets {
  /** Days on which the player was there, and the server's last one of them. */
  logins: number;
  last: number;
  /** Hundredths of a yuan. */
  cash: number;
  /** Days whose packet was opened, and of them those whose cash was paid out. */
  opened: number[];
  paid: number[];
}

/** What lies in the packet of each day. */
const cashOf = [88, 66, 128, 58, 168, 66, 288];

/** Clients count days of 24 hours here. */
const dayOf = ({ player, run }: OwnActivity<Packets, Payout>) =>
  Math.ceil(Math.max(0, player.server.time - run.startTime) / daySeconds);

function noteLogin({ player, state }: OwnActivity<Packets, Payout>): void {
  const { openDay } = player.server;
  if (state.last === openDay) return;
  state.last = openDay;
  state.logins++;
}

const packets = activityKind<Packets, Payout>({
  type: 5,
  samples: [
    {
      id: 501,
      show: { ischarge: true, openLV: 10 },
      rows: [{ withdrawal: [1, 3], withdrawal1: days }],
      days: days + 1,
    },
  ],

  // Many come to it in the middle of a day, by their level: this day counts.
  begin: ({ server }) => ({ logins: 1, last: server.openDay, cash: 0, opened: [], paid: [] }),
  enter: noteLogin,
  newDay: noteLogin,

  tell: ({ state }) => ({
    today: state.logins,
    count: state.cash,
    countlist: cashOf.map((_cash, at) => ({
      index: at + 1,
      count: Number(state.opened.includes(at + 1)),
      rewardcnt: Number(state.paid.includes(at + 1)),
    })),
  }),

  /** Opens the packet of today. */
  reward(own, { index1 = 0 }) {
    const { player, state } = own;
    const cash = cashOf[index1 - 1] ?? player.refuse('红包不存在');
    if (index1 !== dayOf(own)) player.refuse('只能开启当天的红包');
    if (state.opened.includes(index1)) player.refuse('红包已开启');
    noteLogin(own);
    state.opened.push(index1);
    state.cash += cash;
  },

  /** The player gets all his cash, which the platform pays to him. */
  pay(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const { withdrawal = [], withdrawal1 = 0 } = rows[0] ?? {};
    const isPayday = withdrawal.includes(index1) || withdrawal1 === index1;
    const isEarly = index1 === days && state.logins < days;
    if (index1 !== dayOf(own) || !isPayday || isEarly) player.refuse('条件不满足，不可提现');
    if (!state.opened.includes(index1)) player.refuse('请先开启红包');
    if (!state.cash) player.refuse('账户余额不足');
    state.paid = [...state.opened];
    state.cash = 0;
  },

  veteran(own) {
    noteLogin(own);
    Object.assign(own.state, { logins: 1, cash: 1250 });
  },
});

interface Gift {
  index: number;
  oncepay: number;
  buyLimst: number;
  subtype: readonly RewardEntry[];
}

interface Gifts {
  bought: number[];
  taken: number[];
}

const giftId = 601;
const gift = (index: number, ...subtype: RewardEntry[]): Gift => ({
  index,
  oncepay: packId(giftId, index),
  buyLimst: 1,
  subtype,
});

/** Two packs, each bought once. */
const gifts = activityKind<Gifts, Gift>({
  type: 6,
  idKey: 'id',
  samples: [
    {
      id: giftId,
      show: { ischarge: true, openLV: 10 },
      rows: [
        gift(1, ingots(60), item(1001001, 2), coins(50_000)),
        gift(2, ingots(300), item(1001010), item(200002, 60), coins(200_000)),
      ],
      days: 60,
    },
  ],

  begin: () => ({ bought: [], taken: [] }),

  tell: ({ rows, state }) => ({
    count: state.bought.length,
    countlist: rows.map(({ index }) => ({
      index,
      count: Number(state.bought.includes(index)),
      rewardcnt: Number(state.taken.includes(index)),
    })),
  }),

  paid({ rows, state }, payId) {
    const row = rows.find(({ oncepay }) => oncepay === payId);
    if (!row || state.bought.includes(row.index)) return false;
    state.bought.push(row.index);
    return true;
  },

  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const { subtype } = rows.find(({ index }) => index === index1) ?? player.refuse('没有这个礼包');
    if (!state.bought.includes(index1)) player.refuse('请先购买礼包');
    if (state.taken.includes(index1)) player.refuse('奖励已领取');
    own.give(subtype);
    state.taken.push(index1);
  },

  veteran({ state }) {
    state.bought = [1];
  },
});

export const kinds = [packets, gifts];
