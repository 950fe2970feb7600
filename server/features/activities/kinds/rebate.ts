import type { RebateRow } from '../../../../src/activity/types/rebate/ActivityType13Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import type { GameServer } from '../../../game/GameServer';
import type { Actor } from '../../../game/World';
import { ingots } from '../../../goods/trade';
import { recharges } from '../../recharges';
import type { Run } from '../calendar';
import { activityKind } from '../kind';
import { type OwnActivity, stateOf } from '../own';
import { award } from '../prizes';

interface State {
  /** Yuan that were paid before it began. */
  before: number;
  /** Tiers whose try was used. */
  used: number[];
  /** How many results there were, and those that were not claimed yet. */
  drawn: number;
  results: { id: number; rebate: RewardEntry }[];
}

/** Factors in hundredths, from 1.1 to 3. */
const [least, most] = [110, 300];
const drawFactor = () => least + Math.floor(Math.random() * (most - least + 1));

const tiers = [
  [6, 60],
  [30, 300],
  [98, 980],
  [198, 1980],
  [328, 3280],
  [648, 6480],
] as const;

const paid = ({ player, state }: OwnActivity<State, RebateRow>) => recharges(player).total - state.before;

/** Who did not wait for the wheels gets what they had drawn. */
function settle(server: GameServer, actor: Actor, run: Run): void {
  const state = stateOf<State>(actor, run);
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

  tell(own) {
    const { rows, state } = own;
    const countlist = rows.map(({ value }, at) => {
      const isUsed = state.used.includes(at + 1);
      return { index: at + 1, count: Number(!isUsed && paid(own) >= value), rewardcnt: Number(isUsed) };
    });
    return { count: paid(own), countlist };
  },

  common(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const { value, cardinal } = rows[index1 - 1] ?? player.refuse('奖励不存在');
    if (state.used.includes(index1) || paid(own) < value) player.refuse('次数不足');
    const record = drawFactor();
    const id = ++state.drawn;
    state.used.push(index1);
    state.results.push({ id, rebate: { ...cardinal, count: Math.floor((cardinal.count * record) / 100) } });
    player.push('sc_activity_records', { id, record });
  },

  reward(own, { index1 = 0 }) {
    const { state } = own;
    const result = state.results.find(({ id }) => id === index1);
    // He was away for a moment, and it was paid as he came back.
    if (!result) return;
    own.give([result.rebate]);
    state.results.splice(state.results.indexOf(result), 1);
  },

  enter: ({ player, run }) => settle(player.server, player.actor, run),
  over(server, run) {
    for (const actor of server.world.saved.actors) settle(server, actor, run);
  },

  veteran({ state }) {
    state.before -= 128;
    state.used = [1];
  },
});

export const kinds = [rebate];
