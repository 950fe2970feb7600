import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import { DateUtils } from '../../core/time/DateUtils';
import { GameServer } from '../../core/time/GameServer';
import type { ActivityCardRow, Opening } from '../../hud/city/tables';

/** An activity, and one of the times at which it is open today. */
export interface TimedActivity extends ActivityCardRow {
  opening?: Opening;
}

export enum OpeningState {
  Coming,
  Running,
  Over,
}

/** Never listed. */
const hiddenType = 16;
const minutesOfDay = 24 * 60;

export function stateOf([, start, end]: Opening): OpeningState {
  const now = GameServer.serverTimeMilli;
  if (now < DateUtils.FormatTimeString(start)) return OpeningState.Coming;
  return now >= DateUtils.FormatTimeString(end) ? OpeningState.Over : OpeningState.Running;
}

/** What runs comes first, then what is still to come, then what is over, both by their beginning. */
function orderOf(opening: Opening): number {
  const [hours = 0, minutes = 0] = opening[1].split(':').map(Number);
  const start = 60 * hours + minutes;
  const state = stateOf(opening);
  return state === OpeningState.Running ? 1 : state === OpeningState.Over ? start + minutesOfDay : start;
}

export function todaysActivities(): TimedActivity[] {
  const today = DateUtils.GetDay(new Date(GameServer.serverTimeMilli));
  return rowsOf(GG.Config.ActivityListConfig)
    .filter(({ type }) => type !== hiddenType)
    .flatMap((row) => row.actime.filter(([day]) => !day || day === today).map((opening) => ({ ...row, opening })))
    .sort((a, b) => orderOf(a.opening) - orderOf(b.opening));
}
