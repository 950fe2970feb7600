import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { DeblockType } from '../deblocking/DeblockType';
import { MessageDef } from '../events/MessageDef';
import { noteRead } from '../events/reads';
import { LocationProperty } from '../host/LocationProperty';
import { launcher } from '../host/launcher';
import { GG } from '../registry/GG';
import { TimerManager } from '../timer/TimerManager';
import { DateFormats } from './DateFormats';
import { serverClock } from './serverClock';

/** Milliseconds. */
const greatestLag = 2000;
const minute = 60_000;

const untilEnd = (end?: number): number => Math.max(0, (end || 0) - GameServer.serverTime);
const write = (seconds: number | undefined, format: number, parts: number): string =>
  DateFormats.getFormatBySecond(Math.max(0, seconds || 0), format, parts);

/**
 * A new day begins at midnight, but this clock may stand a moment before it, since the server tells whole seconds.
 * Whatever asks for today's date now would get yesterday's.
 */
function reachMidnight(): void {
  const midnight = new Date(serverClock.milliseconds).setHours(24, 0, 0, 0);
  if (midnight - serverClock.milliseconds < greatestLag) serverClock.set(midnight / 1000);
}

/** The server's clock and its days. Between two pushes of the server, time moves on with the engine's clock. */
export class GameServer {
  private static _dayEndTime: number | undefined;
  private static _openDay: number | undefined;

  /** When the server first opened, in seconds. */
  static serverOpenTime: number | undefined;
  static loginDay = 1;
  /** Days since servers were merged into this one, 0 if none ever were. */
  static mergeDay = 0;
  /** Day of the month when the server last told its time. */
  static todayId = 0;
  /** The account was signed in elsewhere: this client must not come back by itself. */
  static mOtherLogin = false;
  /** Tests the functions again that a new day may open; set by them. */
  static updateUnlocks: (kind: DeblockType) => void = () => {};

  constructor() {
    GG.GameSocket.AddHandler(S2cProtocol.sc_base_game_time, this._onTime, this);
    GG.GameSocket.AddHandler(S2cProtocol.sc_base_open_day, this._onOpenDay, this);
    GG.GameSocket.AddHandler(S2cProtocol.sc_base_replace_account, this._onReplaced, this);
  }

  /** Days since the server opened, its first day being 1; absent until it has told. */
  static get serverOpenDay(): number | undefined {
    noteRead(MessageDef.GAME_SERVER_UPDATE_DAY);
    return GameServer._openDay;
  }
  static set serverOpenDay(day: number | undefined) {
    GameServer._openDay = day;
  }

  /** Seconds. */
  static get serverTime(): number {
    return serverClock.seconds;
  }

  /** Milliseconds; up to 999 ahead of the seconds, since the server tells whole ones. */
  static get serverTimeMilli(): number {
    return serverClock.milliseconds;
  }

  /** The last second of the day on which the server last told its time or its day, in milliseconds. */
  static get dayEndTime(): number | undefined {
    return GameServer._dayEndTime;
  }

  static setServerTime(seconds: number): void {
    serverClock.set(seconds);
    GG.actorModel.loginTime ||= serverClock.start;
    GameServer.todayId = new Date(GameServer.serverTimeMilli).getDate();
    GameServer.updateTheDayEndTime();
  }

  static updateTheDayEndTime(): void {
    GameServer._dayEndTime = new Date(GameServer.serverTimeMilli).setHours(23, 59, 59);
  }

  static IsMerge(): boolean {
    return GameServer.mergeDay > 0;
  }

  // Time left until a moment in server seconds.

  static GetSurplusTime(end?: number, format: number = DateFormats.TIME_FORMAT_5, parts = 2): string {
    return write(untilEnd(end), format, parts);
  }

  static GetPkTime(end?: number, format: number = DateFormats.TIME_FORMAT_11, parts = 2): string {
    return write(untilEnd(end), format, parts);
  }

  static GettreeTime(end?: number, format: number = DateFormats.TIME_FORMAT_11, parts = 3): string {
    return write(untilEnd(end), format, parts);
  }

  // A number of seconds.

  static Redbag(seconds?: number, format: number = DateFormats.TIME_FORMAT_15, parts = 3): string {
    return write(seconds, format, parts);
  }

  static JfShow(seconds?: number, format: number = DateFormats.TIME_FORMAT_9, parts = 3): string {
    return write(seconds, format, parts);
  }

  static PanTaoHui(seconds?: number, format: number = DateFormats.TIME_FORMAT_2, parts = 3): string {
    return write(seconds, format, parts);
  }

  static JieHun(seconds?: number, format: number = DateFormats.TIME_FORMAT_14, parts = 3): string {
    return write(seconds, format, parts);
  }

  private _onTime(push: Sproto['sc_base_game_time_request']): void {
    if (push.serverOpenTime) GameServer.serverOpenTime = push.serverOpenTime;
    GameServer.setServerTime(push.time ?? 0);
    this._tellMinute();
  }

  /** Now, and as soon as the next one begins. */
  private _tellMinute(): void {
    GG.MessageCenter.dispatch(MessageDef.NEW_MINUTE);
    const timers = TimerManager.ins();
    timers.remove(this._tellMinute, this);
    timers.doTimer(minute - (GameServer.serverTimeMilli % minute), 1, this._tellMinute, this);
  }

  private _onOpenDay(push: Sproto['sc_base_open_day_request']): void {
    const { serverOpenDay, loginDay } = GameServer;
    GameServer.serverOpenDay = push.serverRunDay;
    GameServer.loginDay = push.loginDay ?? 0;
    GameServer.mergeDay = push.mergeDay ?? 0;
    const isNewDay = GameServer.serverOpenDay !== serverOpenDay;
    if (isNewDay && serverOpenDay !== undefined) reachMidnight();
    GameServer.updateTheDayEndTime();
    GG.MessageCenter.dispatch(MessageDef.GAME_SERVER_UPDATE_DAY);
    if (isNewDay && serverOpenDay !== undefined) GG.OnDayTimer();
    if (isNewDay) GameServer.updateUnlocks(DeblockType.OpenDay);
    if (GameServer.loginDay !== loginDay) GameServer.updateUnlocks(DeblockType.LoginDay);
  }

  private _onReplaced(push: Sproto['sc_base_replace_account_request']): void {
    GameServer.mOtherLogin = true;
    launcher().WindowData.alert(push.msg || '你的账号在其它地方登陆');
    LocationProperty.Reload();
  }
}
