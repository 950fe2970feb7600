import { LocationProperty } from '../core/host/LocationProperty';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { TimerManager } from '../core/timer/TimerManager';
import type { Sproto } from '../net/schema';

const adult = 18;
/** Seconds that a minor may play in a day. */
const longest = 5400;
/** Milliseconds between two looks at the clock. */
const period = 2000;

const isNight = (hour: number) => hour >= 22 || hour < 8;

/** Limits for minors. The platform knows the player's age, the server how long the account has played. */
export class PlayTimeLimit {
  age = -1;
  isRealName = false;
  /** Seconds played today before this login. */
  onlineTime = 0;
  /** Paid this month. */
  monthMoney = 0;
  /** The server exempts the account, whatever its age. */
  passFCM = false;
  /** Server seconds. */
  loginTime = 0;
  /** Limits that were reported already: each is reported once. */
  readonly noted = { night: false, playTime: false, realNamePage: false };

  setAge(age: number): void {
    this.age = Math.trunc(Number(age)) || 0;
    this.isRealName = true;
    if (!this.passFCM) GG.GameLogic.fcm(this.age >= adult);
  }

  take({ time = 0, recharge = 0, status }: Sproto['sc_fcm_tip_request']): void {
    this.onlineTime = time;
    this.monthMoney = recharge;
    this.passFCM = status === 1;
    this.loginTime = GameServer.serverTime;
  }

  /** Asks the platform for the age, and checks the time as long as the player counts as a minor. */
  start(): void {
    // Sent first, so that the platform's answer can correct it.
    GG.GameLogic.fcm(false);
    LocationProperty.CheckRealNameAuth((isVerified, age = 0) => {
      if (isVerified) GG.actorModel.age = age;
      if (this.age >= adult) {
        TimerManager.ins().remove(this._tick, this);
        return;
      }
      if (!TimerManager.ins().isExists(this._tick, this)) TimerManager.ins().doTimer(period, 0, this._tick, this);
      this.FCMStepTime(true);
    });
  }

  /** Reports a limit that is reached. At first, a player of unknown age is sent to the platform's own page. */
  FCMStepTime(isFirst = false): void {
    if (this.age >= adult) {
      TimerManager.ins().remove(this._tick, this);
      return;
    }
    const now = GameServer.serverTime;
    if (isNight(new Date(now * 1000).getHours())) this.noted.night = true;
    else if (now - this.loginTime + this.onlineTime > longest) this.noted.playTime = true;
    else if (isFirst && !this.isRealName && !this.noted.realNamePage) {
      this.noted.realNamePage = true;
      LocationProperty.GoToRealNameAuth();
    }
  }

  private _tick(): void {
    this.FCMStepTime();
  }
}
