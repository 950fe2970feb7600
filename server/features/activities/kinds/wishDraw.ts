/*
 * Runs a draw for which the player first names two wishes: one prize that is given for every
 * thirty draws, and one that can come out of a draw itself. One request, pay, serves both for
 * choosing and for drawing. Draws raise a counter, and reward trades thirty of them for the first
 * wish. The rules are one row, which the methods read directly.
 */
import { idOfGeneral } from '../../../../sample/generals/list';
import { cardOf, fragmentOf } from '../../../../sample/items/cardIds';
import { ACT_7_TYPE, type WishRules } from '../../../../src/activity/types/draws/ActivityType7Data';
import { give, ingots, item } from '../../../goods/trade';
import { costOf, drawItem } from '../draws';
import { activityKind } from '../kind';

interface State {
  /**
   * Draws not yet traded for the prize.
   */
  drawn: number;
  free: number;
  /** Items that the player has chosen. */
  extra: number;
  /**
   * The wish that can be drawn; 0 until it is chosen, like extra.
   */
  big: number;
}

const token = 1001010;
const card = (name: string) => item(cardOf(idOfGeneral(name)));
/**
 * The first of these is also the wish that a veteran has chosen.
 */
const [best, strongest] = [card('诸葛亮'), card('吕布')];

const rules: WishRules = {
  cd: 1,
  drawcount: 30,
  drawcost: item(token),
  money: ingots(280),
  tenmoney: ingots(2680),
  rewardshow: [best, strongest, item(1001003, 20), item(1001011), item(1001001, 10)],
  heroshow1: best,
  heroshow2: strongest,
  text: '招募时有机会直接获得心愿无双',
  jumpId: 1052,
  extrareward: [best, card('赵云'), card('周瑜')],
  specialreward: ['吕布', '司马懿', '曹操', '诸葛亮', '赵云', '周瑜'].map(card),
  chanceitem: [
    [fragmentOf(idOfGeneral('诸葛亮')), '9%'],
    [1001003, '20%'],
    [1001002, '30%'],
    [200002, '40%'],
  ],
  specialrewardrate: 0.01,
};

const wishes = activityKind<State, WishRules>({
  type: 7,
  hasOneRow: true,
  samples: [
    {
      id: 701,
      show: {
        actGroup: 9,
        mainIcon: 'ui_A_hdqy',
        openLV: 9,
        name: '心愿招募',
        icon: 'ui_hd_xyzm',
        img: 'ui_hd_bg_xyzm',
        sortValue: 1,
      },
      rows: [rules],
      days: 60,
    },
  ],

  begin: () => ({ drawn: 0, free: 0, extra: 0, big: 0 }),
  tell: ({ state }) => ({ count: state.drawn, today: state.big, level: state.free, exp: state.extra }),

  /** Chooses a prize, or draws where none is named. */
  pay(own, { index1 = 0, index2 }) {
    const { player, state } = own;
    if (index2 !== undefined) {
      const isExtra = index1 === ACT_7_TYPE.EXTRA_REWARD;
      const choices = isExtra ? rules.extrareward : rules.specialreward;
      if (!choices.some(({ id }) => id === index2)) player.refuse('奖励不存在');
      // The two wishes have lists of their own, so an id is checked against the list it is meant
      // for. Choosing costs nothing and can be repeated.
      state[isExtra ? 'extra' : 'big'] = index2;
      return;
    }
    if (!state.extra || !state.big) player.refuse('请先选择心愿大奖');
    const isFree = state.free < rules.cd;
    const { drawcost: material, money, tenmoney } = rules;
    const cost = costOf(player, index1, isFree, { material, money: [money], tenmoney: [tenmoney] });
    // The chosen wish joins the fixed items with 0.01, written as 1%. With 9, 20, 30 and 40 that
    // makes 100, so raising one chance means lowering another.
    const chances = [...rules.chanceitem, [state.big, `${100 * rules.specialrewardrate}%`] as const];
    own.exchange(
      cost,
      Array.from({ length: index1 }, () => drawItem(chances)),
    );
    // No cost means that the free draw was used.
    if (!cost.length) state.free++;
    state.drawn += index1;
  },

  reward(own) {
    const { player, state } = own;
    if (state.drawn < rules.drawcount) player.refuse('未达到条件');
    if (!state.extra) player.refuse('请先选择心愿大奖');
    own.give([item(state.extra)]);
    // Subtracts instead of clearing: 34 draws leave 4 for the next prize, and 60 pay for two.
    state.drawn -= rules.drawcount;
  },

  veteran({ player, state }) {
    give(player, [item(token, 3)]);
    // Needs 18 more draws for the prize, and the wish in big is not set here.
    Object.assign(state, { drawn: 12, free: 1, extra: best.id });
  },
});

export const kinds = [wishes];
