/*
 * Runs a draw of random items, paid with material or ingots, with a free draw each time a pause
 * has passed. Each draw adds to a progress count, which is traded for a fixed reward whenever it
 * is high enough. `buy` raises the progress and `takeReward` lowers it, so the state holds what is
 * left over, not the total of draws.
 */
import type { PrayerRules } from '../../../../src/activity/types/draws/ActivityType17Data';
import { give, ingots, item } from '../../../goods/trade';
import { costOf, drawItem } from '../draws';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';

interface State {
  progress: number;
  /** Rewards for progress that were taken. */
  taken: number;
  freeAt: number;
}

const incense = 1001001;
/**
 * Eight hours in seconds, the unit in which it is added to the server's time.
 */
const pause = 8 * 3600;
const needed = 50;

/**
 * The shares in `chanceitem` add up to 100%.
 */
const rules: PrayerRules = {
  rewards3: [[needed, item(1001011, 2)]],
  drawcost: item(incense, 2),
  money: ingots(100),
  tenmoney: ingots(900),
  showitem: [1001011, 1001010, 1001058, 1001003, 1001002, 200007, 1001057, 4101, 200002, 200001].map((id) => item(id)),
  chanceitem: [
    [1001011, '1%'],
    [1001010, '4%'],
    [1001058, '5%'],
    [1001003, '10%'],
    [1001002, '15%'],
    [200007, '10%'],
    [1001057, '15%'],
    [4101, '5%'],
    [200002, '15%'],
    [200001, '20%'],
  ],
};

/**
 * Subtracts the price of the reward instead of clearing the progress, so draws beyond it are kept:
 * 57 becomes 7.
 */
function takeReward(own: OwnActivity<State, PrayerRules>): void {
  const { player, state } = own;
  if (state.progress < needed) player.refuse('未达到条件');
  own.give([rules.rewards3[0][1]]);
  state.taken++;
  state.progress -= needed;
}

const prayers = activityKind<State, PrayerRules>({
  type: 17,
  hasOneRow: true,
  samples: [
    {
      id: 1701,
      show: {
        actGroup: 9,
        mainIcon: 'ui_A_hdqy',
        openLV: 9,
        name: '祈福许愿',
        icon: 'ui_hd_qfxy',
        img: 'ui_hd_bg_qfxy',
        sortValue: 3,
      },
      rows: [rules],
      days: 60,
    },
  ],

  // A `freeAt` of 0 has already passed, so a free draw is due from the start.
  begin: () => ({ progress: 0, taken: 0, freeAt: 0 }),
  tell: ({ state }) => ({ time: state.freeAt, status: state.taken, exp: state.progress }),

  buy(own, draws) {
    const { player, state } = own;
    const { drawcost: material, money, tenmoney, chanceitem } = rules;
    const isFree = state.freeAt <= player.server.time;
    const cost = costOf(player, draws, isFree, { material, money: [money], tenmoney: [tenmoney] });
    own.exchange(
      cost,
      Array.from({ length: draws }, () => drawItem(chanceitem)),
    );
    // An empty cost means that the draw was free, and just then does the pause start again. Paid
    // draws leave the waiting time as it is.
    if (!cost.length) state.freeAt = player.server.time + pause;
    state.progress += draws;
  },

  /** Clients say which reward for progress they take, so that none is taken twice. */
  common(own, { index1 = 0 }) {
    // With one reward taken, 2 is accepted. If the same request comes again, `taken` is already 2
    // and 3 would be expected, so it is refused.
    if (index1 !== own.state.taken + 1) own.player.refuse('奖励已领取');
    takeReward(own);
  },
  reward: takeReward,

  veteran({ player, state }) {
    give(player, [item(incense, 5)]);
    Object.assign(state, { progress: 38, taken: 1, freeAt: player.server.time + pause });
  },
});

export const kinds = [prayers];
