import type { OwnActivity } from './own';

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
