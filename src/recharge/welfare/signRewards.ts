import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import { DateUtils } from '../../core/time/DateUtils';
import { GameServer } from '../../core/time/GameServer';
import type { SignDayRow } from './tables';

/** Today, as the calendar shows it: by the server's clock and the device's midnights. */
export const today = (): Date => new Date(GameServer.serverTimeMilli);

/** The days of the present month; the table may have more. */
export function signDays(date = today()): SignDayRow[] {
  const month = date.getMonth() + 1;
  const days = DateUtils.getMonthDay(date.getFullYear(), month);
  return (GG.Config.SignDayawardConfig?.[month] ?? []).filter(({ day }) => day <= days);
}

/** What a day's signature brings, or the box for so many of them. */
export function signRewards(isBox: boolean, index: number, isDouble: boolean): RewardEntry[] {
  const row = isBox ? GG.Config.SignComboConfig?.[index] : signDays().find(({ day }) => day === index);
  return (row?.reward ?? []).map((entry) => ({ ...entry, count: entry.count * (isDouble ? 2 : 1) }));
}
