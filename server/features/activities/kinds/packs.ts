/*
 * Sells packs for ingots and gives the whole price back once the buyer's character has reached the
 * level of the pack. `buy` must come before `reward`, and each happens once for a pack: the two
 * lists in the state hold the numbers of packs bought and of packs repaid. Both activities offer
 * the same rows.
 */
import type { PackRow } from '../../../../src/activity/types/packs/ActivityType1Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { coins, ingots, item } from '../../../goods/trade';
import { levelOf } from '../../character';
import { refuseLocked } from '../../functions';
import { activityKind } from '../kind';

/**
 * The cost is required here because it is used twice, as the price in `buy` and as the refund in
 * `reward`.
 */
interface Row extends Partial<PackRow> {
  cost: RewardEntry;
}

interface State {
  /** Numbers of packs that were bought, and of those that have paid back. */
  bought: number[];
  repaid: number[];
}

const byLevel = 2;
/** Opens on the server's second day. */
const secondDay = 32;

/**
 * `index` must match the position in the list, counted from 1, because packs are looked up by
 * `index - 1`.
 */
const pack = (index: number, price: number, level: number, buycondition: number, ...reward: RewardEntry[]): Row => ({
  index,
  title: `ui_hd_lylb${index}_`,
  imgNameText: `ui_hd_lylb_mz${index}`,
  imgNum: `ui_hd_lylb_sz${index}`,
  pid: `ui_hd_lylb_bg${index}`,
  cost: ingots(price),
  reward,
  buycondition,
  recondition: { value: level },
  condes: `购买后角色达到|C:0x58bc58&T:${level}级|，返还全部元宝（当前|C:0x58bc58&T:%s级|）`,
  condes2: '开服第|C:0x58bc58&T:2天|可购买，今天是开服第%s天',
});

const rows = [
  pack(1, 98, 40, 0, item(1001001, 3), item(200002, 20), coins(50000)),
  pack(2, 298, 60, secondDay, item(1001001, 8), item(200002, 50), item(1001003, 10)),
  pack(3, 698, 90, secondDay, item(1001010, 2), item(4101, 5), item(200002, 100), coins(200000)),
];

const packs = activityKind<State, Row>({
  type: 1,
  idKey: 'id',
  samples: [
    { id: 103, show: { actGroup: 1005, openLV: 32 }, rows },
    {
      id: 104,
      show: {
        actGroup: 7,
        mainIcon: 'ui_A_lylb',
        name: '零元礼包',
        icon: 'ui_hd_lylb',
        img: 'ui_hd_bg_lylb',
        openLV: 8,
        sortValue: 3,
      },
      rows,
    },
  ],

  begin: () => ({ bought: [], repaid: [] }),

  // Each row gets the same value, the current level of the character, since that is what the
  // refunds of all packs depend on.
  tell: ({ player, rows: all, state }) => ({
    taskcond: all.map(() => ({ type: byLevel, value: levelOf(player.actor) })),
    checklist: all.map(({ index = 0 }) => state.repaid.includes(index)),
    info: all.map(({ index = 0 }) => Number(state.bought.includes(index))),
  }),

  buy(own, index) {
    const { player, state } = own;
    const { cost, reward = [], buycondition = 0 } = own.rows[index - 1] ?? player.refuse('没有这个礼包');
    if (state.bought.includes(index)) player.refuse('已购买');
    // 0 means that the pack has no such condition, as with the first one.
    if (buycondition) refuseLocked(player, buycondition);
    own.exchange([cost], reward);
    // Noted after the exchange, so that an exchange that throws leaves the pack unbought.
    state.bought.push(index);
  },

  /** Pays back what it has cost. */
  reward(own, { index1 = 0 }) {
    const { player, state } = own;
    const { cost, recondition } = own.rows[index1 - 1] ?? player.refuse('没有这个礼包');
    if (!state.bought.includes(index1)) player.refuse('请先购买礼包');
    if (state.repaid.includes(index1)) player.refuse('奖励已领取');
    // The second pack costs 298 ingots and gives back 298 from level 60 on; at level 59 the claim
    // is refused.
    if (levelOf(player.actor) < (recondition?.value ?? 0)) player.refuse('领取条件不满足');
    own.give([cost]);
    state.repaid.push(index1);
  },

  veteran({ state }) {
    state.bought = [1];
  },
});

export const kinds = [packs];
