import { GG } from '../../core/registry/GG';
import type { DailyTaskRow } from './tables';

/** More than any place in the list. */
const group = 1000;

function orderOf({ id, order }: DailyTaskRow): number {
  if (GG.DailyModel.CheckIsGetTaskReward(id)) return order + group;
  return GG.DailyModel.CheckCanGetTaskReward(id) ? order - group : order;
}

/** Tasks whose reward waits come first, those whose reward was taken last. */
export const inOrder = (tasks: readonly DailyTaskRow[]): DailyTaskRow[] =>
  [...tasks].sort((a, b) => orderOf(a) - orderOf(b));
