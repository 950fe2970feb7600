import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import type { SpendingRow } from '../../tables';

/** Beyond every number of a reward. */
const apart = 100;

export enum WeekState {
  Open,
  Claimable,
  Claimed,
}

export function stateOf({ index, consume }: SpendingRow): WeekState {
  if (GG.QZDBModel.rewards.includes(index)) return WeekState.Claimed;
  return GG.QZDBModel.consume >= consume ? WeekState.Claimable : WeekState.Open;
}

const placeOf = (row: SpendingRow): number =>
  row.index + { [WeekState.Claimable]: -apart, [WeekState.Open]: 0, [WeekState.Claimed]: apart }[stateOf(row)];

/** What waits comes first, what was taken last. */
export const weekRows = (): SpendingRow[] =>
  rowsOf(GG.Config.CircleDrawConsumeConfig).sort((one, other) => placeOf(one) - placeOf(other));

/** The time until the rewards begin anew; nothing before the server has told. */
export function timeLeft(): string {
  const { resetDay } = GG.QZDBModel;
  const { dayEndTime, serverOpenDay, serverTimeMilli } = GameServer;
  if (!resetDay || dayEndTime === undefined) return '';
  const left = dayEndTime + (resetDay - (serverOpenDay ?? 0)) * DateUtils.MS_PER_DAY - serverTimeMilli;
  return `奖励重置倒计时：${DateUtils.format_12(Math.max(0, left), 4)}`;
}
