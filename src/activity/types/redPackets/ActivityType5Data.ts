import { GameServer } from '../../../core/time/GameServer';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { list, maybe, number, type Read, record } from '../../data/readers';

/** The days on which money can be paid out, and one more of them. */
export const payoutRow = record({ withdrawal: maybe(list(number)), withdrawal1: number });
const daySeconds = 86400;

/** A red packet for each day of signing in, whose cash is paid out on certain days. */
export class ActivityType5Data extends ActivityBaseData<Read<typeof payoutRow>> {
  protected override readonly readRow = payoutRow;
  loginNum = 0;
  /** Hundredths of a yuan. */
  cash = 0;
  /** By day: whether its packet was opened, and its cash paid out. */
  recordList: NonNullable<ActivityInfo['countlist']> = [];

  override update({ today = 0, count = 0, countlist = [] }: ActivityInfo): void {
    this.loginNum = today;
    this.cash = count;
    this.recordList = countlist;
  }

  /** Whether cash can be paid out on this day. */
  ShowCash(day: number): boolean {
    const { withdrawal, withdrawal1 } = this.GetConfig()[0] ?? {};
    return withdrawal !== undefined && (withdrawal.includes(day) || withdrawal1 === day);
  }

  /** The day of the activity, from 1; a day has passed after 24 hours. */
  GetRunday(): number {
    return Math.ceil(Math.max(0, GameServer.serverTime - this.startTime) / daySeconds);
  }
}
