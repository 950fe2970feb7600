/*
 * Sells packs for real payments, each up to a number of times, with some also bound to a level or
 * to the purchase of other packs. `paid` finds the row of a payment, checks that it is on offer
 * and notes the sale in the shared counts; the contents are collected later through `reward`.
 * Apart from these, an activity may hold a free gift that can be taken once, which `hasTakenFree`
 * remembers.
 */
import { packId, priceOf } from '../../../../sample/tables/payItems';
import type { GiftRow } from '../../../../src/activity/types/bundles/ActivityType79Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { coins, ingots, item } from '../../../goods/trade';
import { levelOf } from '../../character';
import { type Counts, countsOf, noteSale, takePack } from '../counts';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';

type Row = Partial<GiftRow>;

interface State {
  /**
   * Kept by pack number, the `type` of a row. A pack without an entry has not been sold yet.
   */
  counts: Counts;
  hasTakenFree: boolean;
}

/**
 * States of the free gift as `tell` reports them.
 */
const [waits, isTaken] = [0, 1];

/** Packs of an activity by their numbers, with what they hold and what else is said of each. */
const packs = (activity: number, ...all: [more: Row, ...reward: RewardEntry[]][]): Row[] =>
  all.map(([more, ...reward], at) => ({
    type: at + 1,
    sort: at + 1,
    ...priceOf(packId(activity, at + 1)),
    reward,
    ...more,
  }));

/**
 * Spread first into each `show`, so that an activity can replace these values with its own.
 */
const group = { actGroup: 1, ischarge: true } as const;

/** Whether it is for sale to this player now; what was paid in vain brings ingots. */
function isOffered({ player, state }: OwnActivity<State, Row>, row: Row): boolean {
  // A row without a count can be bought without limit, and one without a condition from level 0.
  const { type = 0, count = Infinity, condition = 0, buycondition } = row;
  const isLeft = (state.counts[type]?.count ?? 0) < count;
  // One of the listed packs is enough. In activity 105 the third pack opens after either the first
  // or the second was bought; in 101 the third needs the second.
  const isUnlocked = !buycondition || buycondition.some((other) => state.counts[other]?.count);
  return isLeft && isUnlocked && levelOf(player.actor) >= condition;
}

/**
 * Collects the free parts of all rows into one list. In the samples just the first row of 101 has
 * any, so the list is empty for the others.
 */
const freeOf = ({ rows }: OwnActivity<State, Row>) => rows.flatMap(({ reward2 = [] }) => reward2);

const paidPacks = activityKind<State, Row>({
  type: 79,
  idKey: 'Id',
  samples: [
    {
      id: 101,
      show: {
        ...group,
        mainIcon: 'ui_zjm_thzhouli',
        name: '特惠周礼',
        icon: 'ui_hd_thzl',
        img: 'ui_hd_bg_thzl',
        openLV: 18,
        sortValue: 1,
      },
      rows: packs(
        101,
        [{ count: 5, reward2: [item(1001001), coins(20000)] }, ingots(60), item(1001001, 2), coins(50000)],
        [{ count: 3 }, ingots(300), item(1001001, 5), item(200002, 30)],
        [{ count: 2, buycondition: [2] }, ingots(680), item(1001010), item(200002, 80), coins(200000)],
        [{ count: 10 }, ingots(1280), item(1001010, 2), item(4101, 2)],
      ),
      days: 60,
    },
    {
      id: 102,
      show: {
        ...group,
        style: 2,
        name: '冲榜礼包',
        icon: 'ui_hd_cblb',
        img: 'ui_hd_bg_cblb',
        openLV: 22,
        sortValue: 2,
        relationJump: 4021,
        param: { typeText: 'RushTop' },
      },
      rows: packs(
        102,
        [{ count: 5, bagtitle: '初阶冲榜礼包', discount: '5折特惠' }, ingots(120), item(200002, 30)],
        [{ count: 3, bagtitle: '中阶冲榜礼包', discount: '4折特惠', condition: 40 }, ingots(300), item(200002, 80)],
        [{ count: 1, bagtitle: '高阶冲榜礼包', discount: '3折', condition: 90 }, ingots(980), item(4101, 5)],
      ),
      days: 60,
    },
    {
      id: 105,
      show: {
        ...group,
        style: 3,
        name: '豪华礼包',
        icon: 'ui_hd_hhlb',
        img: 'ui_hd_bg_hhlb',
        openLV: 18,
        sortValue: 3,
      },
      rows: packs(
        105,
        [{ count: 3, bagtitle: 'ui_hd_hhlb_bt1', discount: '5折' }, ingots(60), item(1001003, 5), coins(50000)],
        [{ count: 3, bagtitle: 'ui_hd_hhlb_bt2', discount: '4折' }, ingots(180), item(1001003, 15)],
        [{ count: 1, bagtitle: 'ui_hd_hhlb_bt3', discount: '3折', buycondition: [1, 2] }, ingots(680), item(4101, 3)],
      ),
      days: 60,
    },
  ],

  begin: () => ({ counts: {}, hasTakenFree: false }),

  // An activity without a free gift is reported as taken, so that nothing seems to be waiting.
  tell: (own) => ({
    countlist: countsOf(own),
    status: freeOf(own).length && !own.state.hasTakenFree ? waits : isTaken,
  }),

  paid(own, payId) {
    const row = own.rows.find(({ rechargeid }) => rechargeid === payId);
    // Checked again when the payment arrives, because the limit may have been reached or the
    // conditions may not be met by then.
    if (!row || !isOffered(own, row)) return false;
    noteSale(own, row.type ?? 0);
    return true;
  },

  /** 0 is what comes for nothing. */
  reward(own, { index1 = 0 }) {
    // Any other number is a pack that was paid for, and the shared counts deal with it.
    if (index1) return takePack(own, index1);
    const free = freeOf(own);
    if (!free.length || own.state.hasTakenFree) own.player.refuse('奖励已领取');
    own.give(free);
    own.state.hasTakenFree = true;
  },

  /** Has one pack waiting, and has emptied another. */
  veteran({ rows, state }) {
    // In activity 101 the second pack may be bought 3 times, so it gets 3 sold and 3 collected,
    // while the first has 2 sold and 1 collected.
    const most = rows[1]?.count ?? 1;
    state.counts = { 1: { count: 2, rewardcnt: 1 }, 2: { count: most, rewardcnt: most } };
  },
});

export const kinds = [paidPacks];
