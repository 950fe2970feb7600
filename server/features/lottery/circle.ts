/*
 * Runs a wheel whose places can each be won once a week, and pays rewards for the ingots spent in
 * that week. Requests reach the state through thisWeek, which starts it afresh when the server's
 * week has changed. A draw pays, marks the place as won and leaves the prize with hold until it is
 * claimed. Spending is not counted here: it is the difference between a running total and its
 * value when the week began.
 */
import { circleToken } from '../../../sample/lottery';
import { CircleDrawConfig, CircleDrawConsumeConfig, CircleDrawRewardConfig } from '../../../sample/tables/lottery';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import type { Feature } from '../../game/feature';
import { newsFilter } from '../../game/news';
import { type Player, slice } from '../../game/Player';
import { type Owner, renewing } from '../../game/terms';
import { anyOf } from '../../goods/luck';
import { give, item, pay } from '../../goods/trade';
import { countDeeds, ingotsSpent } from '../deeds';
import { refuseLocked } from '../functions';
import { eachOf, untaken } from '../mail/rest';
import { claim, hold } from './held';

const wheel = '珍宝夺宝';
const places = Object.keys(CircleDrawRewardConfig).map(Number);
/** Of the server, from its opening. */
const days = 7;
/**
 * Open days 1 to 7 give week 0, and 8 to 14 give week 1.
 */
const weekOf = ({ server }: Owner): number => Math.floor((server.openDay - 1) / days);

/**
 * No open day from 1 on gives week -1, so the first use begins a week and notes what was spent
 * before it.
 */
const own = slice('luckCircle', () => ({
  week: -1,
  /** Places whose prizes were won. */
  won: [] as number[],
  /** Ingots that the player had spent when the week began. */
  spentBefore: 0,
  /** Rewards for what he has spent since, by number. */
  taken: [] as number[],
}));

/**
 * This does not renew the week. The request for a reward calls thisWeek first, so that spentBefore
 * belongs to the present week.
 */
const spentOf = (player: Player): number => countDeeds(player, ingotsSpent) - own(player).spentBefore;

const thisWeek = renewing(own, {
  isOver: ({ week }, owner) => week !== weekOf(owner),
  begin(state, owner) {
    Object.assign(state, { week: weekOf(owner), won: [], spentBefore: countDeeds(owner, ingotsSpent), taken: [] });
  },
  owed: untaken('每周消费奖励', { cs_luck_circle_consume: eachOf(CircleDrawConsumeConfig, (index) => ({ index })) }),
});

function tellCircle(player: Player): void {
  const { won } = thisWeek(player);
  player.push('sc_luck_circle_draw_info', { drawlist: won, drawcnt: won.length });
}

/** Remembers the spending that each player was told. */
const isNews = newsFilter();

function tellSpending(player: Player): void {
  const { week, taken } = thisWeek(player);
  const consume = spentOf(player);
  // Called only to remember the number, so that answered does not send the same one again.
  isNews(player, consume);
  player.push('sc_luck_circle_consume_info', { consume, rewards: taken, resetday: days * (week + 1) });
}

function tell(player: Player): void {
  tellCircle(player);
  tellSpending(player);
}

/** Twelve prizes, each of which is won once a week, and rewards for what is spent in it. */
export const luckCircle: Feature = {
  requests: {
    cs_luck_circle_draw(player) {
      refuseLocked(player, DeblockingType.TYPE_1100);
      const { won } = thisWeek(player);
      // The price goes by how many places are won: the first draw takes row 0. When no row is
      // left, the draw is refused before anything is paid.
      const { cost } = CircleDrawConfig[won.length] ?? player.refuse('奖励已全部抽完');
      pay(player, cost);
      const drawid = anyOf(places.filter((place) => !won.includes(place)));
      won.push(drawid);
      // The list is copied, so that the player's state does not hold the table's own array. A
      // prize still held from the draw before is given out first.
      hold(player, wheel, [...CircleDrawRewardConfig[drawid]!.item]);
      player.push('sc_luck_circle_draw_ret', { drawlist: won, drawcnt: won.length, drawid });
    },
    cs_luck_got_circle_draw_reward: (player) => claim(player, wheel),
    cs_luck_circle_consume(player, { index = 0 }) {
      const { taken } = thisWeek(player);
      const step = CircleDrawConsumeConfig[index] ?? player.refuse('没有可领取的奖励');
      if (taken.includes(index) || spentOf(player) < step.consume) player.refuse('没有可领取的奖励');
      give(player, step.reward);
      taken.push(index);
      return { ret: true };
    },
  },

  answered(player) {
    // Ingots are spent in other features too, so the total is compared here and sent only when it
    // has changed.
    if (isNews(player, spentOf(player))) tellSpending(player);
  },

  enter: tell,
  newDay: tell,

  veteran(player) {
    const state = thisWeek(player);
    state.won = [3, 7];
    // This makes spentOf give exactly 1200, whatever the player has really spent.
    state.spentBefore = countDeeds(player, ingotsSpent) - 1200;
    state.taken = [1];
    give(player, [item(circleToken, 10)]);
    tell(player);
  },
};
