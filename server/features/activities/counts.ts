import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { GameServer } from '../../game/GameServer';
import type { Actor } from '../../game/World';
import { deliver } from '../mail/deliver';
import type { Run } from './calendar';
import { type OwnActivity, stateOf } from './own';

/** By the number of a row: how often it was bought, and how often its reward was taken. */
export type Counts = Record<number, { count: number; rewardcnt: number }>;

const none = { count: 0, rewardcnt: 0 };

/** Of rows that are bought with money and taken afterwards. */
export const countsOf = ({
  rows,
  state,
}: OwnActivity<{ counts: Counts }, { type?: number }>): { index: number; count: number; rewardcnt: number }[] =>
  rows.map(({ type = 0 }) => ({ index: type, ...(state.counts[type] ?? none) }));

export function noteSale({ state }: OwnActivity<{ counts: Counts }>, type: number): void {
  const { count, rewardcnt } = state.counts[type] ?? none;
  state.counts[type] = { count: count + 1, rewardcnt };
}

/** Gives what a pack holds, as often as it was bought. */
export function takePack<Row extends { type?: number; reward?: Parameters<OwnActivity['give']>[0] }>(
  own: OwnActivity<{ counts: Counts }, Row>,
  type: number,
): void {
  const { player, rows, state } = own;
  const row = rows.find((one) => one.type === type) ?? player.refuse('没有这个礼包');
  const counts = state.counts[type] ?? player.refuse('请先购买礼包');
  if (counts.rewardcnt >= counts.count) player.refuse('奖励已领取');
  own.give(row.reward ?? []);
  counts.rewardcnt++;
}

/** Sends what was paid for and not taken in time. */
export function deliverPacks(
  server: GameServer,
  actor: Actor,
  run: Run,
  rewards: readonly RewardEntry[],
  left: number,
) {
  const title = run.sample.show.name ?? '礼包补发';
  const text = '您购买的礼包尚未领取，现补发给您，请查收。';
  for (let sent = 0; sent < left; sent++) deliver(server, actor, { title, text, rewards });
}

/** For the end of an activity. */
export function deliverLeftPacks(server: GameServer, run: Run): void {
  const rows = (run.sample.rows ?? []) as readonly { type?: number; reward?: readonly RewardEntry[] }[];
  for (const actor of server.world.saved.actors) {
    const counts = stateOf<{ counts: Counts }>(actor, run)?.counts ?? {};
    for (const { type = 0, reward = [] } of rows) {
      const { count, rewardcnt } = counts[type] ?? none;
      if (count <= rewardcnt) continue;
      counts[type] = { count, rewardcnt: count };
      deliverPacks(server, actor, run, reward, count - rewardcnt);
    }
  }
}
