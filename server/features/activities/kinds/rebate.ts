/*
 * Gives players one try on each tier that their payments during the activity have reached, and
 * each try multiplies the tier's ingots by a random factor. `common` draws and stores the result,
 * and `reward` pays it out when the client claims it. Results left unclaimed are sent by `settle`,
 * on entering or at the end, so the list in the state must hold exactly what is still owed.
 */
import type { RebateRow } from '../../../../src/activity/types/rebate/ActivityType13Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import type { GameServer } from '../../../game/GameServer';
import type { Actor } from '../../../game/World';
import { ingots } from '../../../goods/trade';
import { recharges } from '../../recharges';
import type { Run } from '../calendar';
import { activityKind } from '../kind';
import { stateOf } from '../own';
import { award } from '../prizes';

interface State {
  /** Yuan that were paid before it began. */
  before: number;
  /** Tiers whose try was used. */
  used: number[];
  /** How many results there were, and those that were not claimed yet. */
  drawn: number;
  /**
   * An entry leaves this list when it is paid out, by claim or by `settle`.
   */
  results: { id: number; rebate: RewardEntry }[];
}

/** Factors in hundredths, from 1.1 to 3. */
const [least, most] = [110, 300];
/**
 * Both ends can be drawn; without the + 1, 300 would never come up.
 */
const drawFactor = () => least + Math.floor(Math.random() * (most - least + 1));

/**
 * Yuan that must have been paid in total, and the ingots that the factor is applied to.
 */
const tiers = [
  [6, 60],
  [30, 300],
  [98, 980],
  [198, 1980],
  [328, 3280],
  [648, 6480],
] as const;

/**
 * Payments add up over the tiers and are not used up by a try: 100 yuan open the tiers of 6, 30
 * and 98 together.
 */
const paid = (actor: Actor, state: State) => recharges({ actor }).total - state.before;

/** Whether the player has a try on this tier. */
const hasTry = (actor: Actor, state: State, tier: number, { value }: RebateRow) =>
  !state.used.includes(tier) && paid(actor, state) >= value;

/**
 * With 300 ingots and a factor of 145, the result is 435; fractions are dropped. Ids come from a
 * counter that keeps rising, not from the length of the list, so an id is not used again after
 * results were removed.
 */
function draw(state: State, tier: number, { cardinal }: RebateRow) {
  const record = drawFactor();
  const id = ++state.drawn;
  state.used.push(tier);
  state.results.push({ id, rebate: { ...cardinal, count: Math.floor((cardinal.count * record) / 100) } });
  return { id, record };
}

/** Sends results that the player did not wait for. */
function settle(server: GameServer, actor: Actor, run: Run): void {
  const state = stateOf<State>(actor, run);
  // Emptying the list while reading it keeps a later call from sending the same results again. An
  // actor without a state is passed over.
  for (const { rebate } of state?.results.splice(0) ?? []) award(server, actor.id, run.id, [rebate]);
}

const rebate = activityKind<State, RebateRow>({
  type: 13,
  samples: [
    {
      id: 1301,
      show: {
        actGroup: 9,
        mainIcon: 'ui_A_hdqy',
        openLV: 9,
        ischarge: true,
        name: '赐福返利',
        icon: 'ui_hd_cffl',
        img: 'ui_hd_bg_cffl',
        sortValue: 4,
      },
      rows: tiers.map(([value, amount]) => ({ value, cardinal: ingots(amount) })),
      days: 60,
    },
  ],

  begin: (player) => ({ before: recharges(player).total, used: [], drawn: 0, results: [] }),

  tell({ player: { actor }, rows, state }) {
    const countlist = rows.map((row, at) => {
      const index = at + 1;
      // `count` tells whether a try is left, `rewardcnt` whether it was used. Both are 0 for a
      // tier that was not reached.
      return { index, count: Number(hasTry(actor, state, index, row)), rewardcnt: Number(state.used.includes(index)) };
    });
    return { count: paid(actor, state), countlist };
  },

  common(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const row = rows[index1 - 1] ?? player.refuse('奖励不存在');
    if (!hasTry(player.actor, state, index1, row)) player.refuse('次数不足');
    // The client learns the id and the factor here, and later claims the result by that id through
    // `reward`.
    player.push('sc_activity_records', draw(state, index1, row));
  },

  reward(own, { index1 = 0 }) {
    const { state } = own;
    const result = state.results.find(({ id }) => id === index1);
    // The connection broke for a moment, and `enter` has already sent it.
    if (!result) return;
    own.give([result.rebate]);
    state.results.splice(state.results.indexOf(result), 1);
  },

  // Entering pays out what an earlier visit left unclaimed.
  enter: ({ player, run }) => settle(player.server, player.actor, run),
  /** Uses the remaining tries, since they were paid for. */
  over(server, run) {
    const rows = run.sample.rows as readonly RebateRow[];
    for (const actor of server.world.saved.actors) {
      const state = stateOf<State>(actor, run);
      if (!state) continue;
      // Draws first and settles afterwards, so that new results are sent along with those still
      // waiting.
      for (const [at, row] of rows.entries()) if (hasTry(actor, state, at + 1, row)) draw(state, at + 1, row);
      settle(server, actor, run);
    }
  },

  veteran({ state }) {
    // Lowering the starting total counts as 128 yuan paid, which reaches the first three tiers.
    // With the first one used, two tries are left.
    state.before -= 128;
    state.used = [1];
  },
});

export const kinds = [rebate];
