/*
 * Runs a shop that offers each player a random choice of its goods, each to be bought once for
 * ingots. `begin` draws the first offer, `buy` marks goods as sold, and `common` replaces the
 * offer, free of charge after a pause and for ingots before that. Offers are stored as indexes
 * into the rows, counted from 1, so changing the order of the rows changes what a stored offer
 * means.
 */
import type { RandomGoods } from '../../../../src/activity/types/shops/ActivityType12Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { ingots, item } from '../../../goods/trade';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';

type Row = Partial<RandomGoods>;

interface State {
  /** The goods on offer. */
  offer: number[];
  /** Those of them that were bought. */
  bought: number[];
  /** When the next offer costs nothing. */
  freeAt: number;
}

const offered = 6;
/**
 * Two hours in seconds.
 */
const pause = 2 * 3600;

/**
 * `id` holds the whole reward with its count, not just a number. Without a discount the `zhekou`
 * key is left out altogether.
 */
const goods = (reward: RewardEntry, price: number, discount?: number): Row => ({
  id: reward,
  count: reward.count,
  gold: ingots(price),
  ...(discount && { zhekou: `ui_sb_zk_${discount}` }),
});

/** Some of the goods, all as likely. */
function drawOffer(rows: readonly Row[]): number[] {
  // Gives each row a random key and sorts by it, so the first six are a random choice without
  // repeats. With fewer than six rows, all of them are offered.
  const shuffled = rows.map(({ index = 0 }) => ({ index, order: Math.random() })).sort((a, b) => a.order - b.order);
  return shuffled.slice(0, offered).map(({ index }) => index);
}

const isFree = ({ player, state }: OwnActivity<State, Row>) => state.freeAt <= player.server.time;

const shop = activityKind<State, Row>({
  type: 12,
  samples: [
    {
      id: 1201,
      show: {
        actGroup: 8,
        mainIcon: 'ui_A_hdjs',
        openLV: 9,
        name: '云游商人',
        icon: 'ui_hd_yysr',
        img: 'ui_hd_bg_yysr',
        sortValue: 4,
      },
      rows: [
        { ...goods(item(1001001, 5), 300, 6), refreshCost: ingots(20) },
        goods(item(200002, 30), 60),
        goods(item(1001010), 400, 7),
        goods(item(1001003, 10), 90, 8),
        goods(item(1001058), 50, 5),
        goods(item(200007), 30),
        goods(item(4101), 220, 9),
        goods(item(1001002, 20), 80),
        goods(item(1001057, 50), 100, 5),
        goods(item(200008), 60),
      ].map((row, at) => ({ ...row, index: at + 1 })),
      days: 60,
    },
  ],

  begin: (_player, rows) => ({ offer: drawOffer(rows), bought: [], freeAt: 0 }),

  tell(own) {
    const { offer, bought, freeAt } = own.state;
    const countlist = offer.map((index) => ({ index, count: Number(bought.includes(index)) }));
    // Says either that a free refresh is ready or when the next one will be.
    return isFree(own) ? { count: 1, countlist } : { time: freeAt, countlist };
  },

  buy(own, index) {
    const { player, rows, state } = own;
    // Being in the table is not enough: goods outside the player's current offer are refused too.
    const { id, gold } = (state.offer.includes(index) && rows[index - 1]) || player.refuse('商品不存在');
    if (state.bought.includes(index)) player.refuse('已售罄');
    own.exchange(gold ? [gold] : [], id ? [id] : []);
    state.bought.push(index);
  },

  common(own) {
    const { player, rows, state } = own;
    // A free refresh starts the pause again; a paid one leaves `freeAt` alone, so the free one
    // still comes at its time. The price stands in the first row, whether or not that row is on
    // offer.
    if (isFree(own)) state.freeAt = player.server.time + pause;
    else own.exchange([rows[0]?.refreshCost ?? player.refuse('无法操作')], []);
    // The sold marks go with the old offer, so goods that are drawn again can be bought again.
    Object.assign(state, { offer: drawOffer(rows), bought: [] });
  },

  veteran({ player, state }) {
    state.bought = state.offer.slice(0, 1);
    state.freeAt = player.server.time + pause;
  },
});

export const kinds = [shop];
