/*
 * Lets a player fill seven slots with rewards of his choice and then draw from those slots. The
 * first slot holds the final prize, with a small chance and a counter that makes it certain in the
 * end; the other slots share the remaining draws evenly. A player first chooses for the slots
 * through common, and pay refuses to draw while one of them is empty. The price and the limits of
 * the draw stand in the first row, so its place in the list matters.
 */
import { idOfGeneral } from '../../../../sample/generals/list';
import { cardOf } from '../../../../sample/items/cardIds';
import type { SlotRow } from '../../../../src/activity/types/draws/ActivityType14Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { coins, give, ingots, item } from '../../../goods/trade';
import { costOf } from '../draws';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';

type Row = Partial<SlotRow>;

interface State {
  /** Since the final prize was won. */
  drawn: number;
  /**
   * Draws that cost nothing; the next is free while this is below cd of the first row.
   */
  free: number;
  /** By slot, from 1; 0 for none. */
  chosen: number[];
}

const token = 1001011;
/**
 * With 40 misses counted, the next draw is certain to bring the final prize.
 */
const certain = 40;
const finalists = ['吕布', '关羽', '曹操', '周瑜'].map(idOfGeneral);

/** Percent; the others share the rest. */
const finalChance = 0.5;

const others: RewardEntry[][] = [
  [item(1001003, 10), item(1001002, 30), item(1001057, 40)],
  [item(200002, 50), item(200001, 100), item(200003, 20)],
  [coins(100000), ingots(50)],
  [item(1001001, 2), item(1001058), item(200007, 2)],
  [item(4101, 1), item(1002001, 50), item(1002011, 50)],
  [item(200004, 20), item(200005, 20), item(200006, 20), item(2144, 20)],
];

const slots: Row[] = [finalists.map((general) => item(cardOf(general))), ...others].map((choices, at) => ({
  idx: at + 1,
  item: choices,
  // Stones are chosen for good.
  choice: Number(at !== 1),
  ...(at === 0 && {
    cd: 1,
    drawcount: certain,
    drawcost: [item(token)],
    money: [ingots(300)],
    tenmoney: [ingots(2800)],
    rewardshow: finalists,
  }),
}));

/** What so many draws bring, and how many there were since the final prize. */
function draw({ rows, state }: OwnActivity<State, Row>, draws: number): [rewards: RewardEntry[], drawn: number] {
  // A local copy: the state changes in pay, once the exchange has gone through.
  let { drawn } = state;
  const rewards = Array.from({ length: draws }, () => {
    const isFinal = drawn >= certain || 100 * Math.random() < finalChance;
    // From 39, a miss makes 40, the draw after it wins and sets 0, and the rest of a tenfold draw
    // counts up from there.
    drawn = isFinal ? 0 : drawn + 1;
    const at = isFinal ? 0 : 1 + Math.floor(Math.random() * (rows.length - 1));
    return rows[at].item![state.chosen[at] - 1];
  });
  return [rewards, drawn];
}

const slotDraw = activityKind<State, Row>({
  type: 14,
  idKey: 'Id',
  samples: [
    {
      id: 1401,
      show: {
        actGroup: 9,
        mainIcon: 'ui_A_hdqy',
        openLV: 9,
        name: '自选奇珍',
        icon: 'ui_hd_zxqj',
        img: 'ui_hd_bg_zxqj',
        sortValue: 2,
      },
      rows: slots,
      days: 60,
    },
  ],

  begin: (_player, rows) => ({ drawn: 0, free: 0, chosen: rows.map(() => 0) }),
  tell: ({ state }) => ({ count: state.drawn, data: state.chosen, time: state.free }),

  /** Chooses a reward for a slot. */
  common(own, { index1 = 0, index2 = 0 }) {
    const { player, rows, state } = own;
    const { item: choices = [], choice } = rows[index1 - 1] ?? player.refuse('奖励不存在');
    // Only the number of an existing choice gets past this, so 0 keeps meaning that nothing is
    // chosen.
    if (!choices[index2 - 1]) player.refuse('奖励不存在');
    if (state.chosen[index1 - 1] && !choice) player.refuse('奖励已选择');
    state.chosen[index1 - 1] = index2;
  },

  pay(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    if (state.chosen.includes(0)) player.refuse('还有奖励未选择!');
    const { cd = 0, drawcost = [], money = [], tenmoney = [] } = rows[0];
    const cost = costOf(player, index1, state.free < cd, { material: drawcost[0], money, tenmoney });
    const [rewards, drawn] = draw(own, index1);
    own.exchange(cost, rewards);
    state.drawn = drawn;
    // An empty cost marks the free draw.
    if (!cost.length) state.free++;
  },

  veteran({ player, state }) {
    give(player, [item(token, 5)]);
    // Slots 3 and 6 are still open, so he must choose there before he can draw.
    Object.assign(state, { drawn: 13, free: 1, chosen: [2, 1, 0, 1, 2, 0, 1] });
  },
});

export const kinds = [slotDraw];
