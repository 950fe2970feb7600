import { Checker, type Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { list, maybe, number, pair, type Read, record, reward, rewards, text } from '../../data/readers';
import { priceOf } from './prices';

export const prayerRules = record({
  /** The first one holds: the progress that is needed, and what it earns. */
  rewards3: list(pair(number, reward)),
  /** What a draw takes. */
  drawcost: maybe(reward),
  money: reward,
  tenmoney: reward,
  showitem: rewards,
  chanceitem: list(pair(number, text)),
});
export type PrayerRules = Read<typeof prayerRules>;

/** A draw that is free from time to time, and adds up to a reward. */
export class ActivityType17Data extends ActivityBaseData<PrayerRules> {
  protected override readonly readRow = prayerRules;
  /** Server seconds from which on one draw is free. */
  freetime = 0;
  /** Rewards for progress that were taken. */
  status = 0;
  exp = 0;

  protected override readTable(table: unknown): readonly PrayerRules[] {
    return table ? [prayerRules(table)] : [];
  }

  get rules(): PrayerRules | undefined {
    return this.GetConfig()[0];
  }

  override update({ time = 0, status = 0, exp = 0 }: ActivityInfo): void {
    this.freetime = time;
    this.status = status;
    this.exp = exp;
    this._awaitFree();
  }

  get isFree(): boolean {
    return this.freetime <= GameServer.serverTime;
  }

  /** What is missing until the reward can be taken. */
  get missing(): number {
    return Math.max((this.rules?.rewards3[0]?.[0] ?? 99999) - this.exp, 0);
  }

  override hasReward(): boolean {
    return this.missing === 0 || Checker.Data(this.rules?.drawcost, false) || this.isFree;
  }

  /** Whether the player has the material for so many draws; undefined if draws need none. */
  hasMaterial(draws: number): boolean | undefined {
    const { drawcost } = this.rules ?? {};
    return drawcost && Checker.Data({ ...drawcost, count: drawcost.count * draws }, false);
  }

  GetPrice(draws: number): Cost | undefined {
    const { rules } = this;
    if (!rules) return undefined;
    const { drawcost, money, tenmoney } = rules;
    return priceOf(draws, { material: drawcost, money: [money], tenmoney: [tenmoney] })[0];
  }

  /** Checked again at the end, since the server may have set its clock back. */
  private _awaitFree(): void {
    TimerManager.ins().removeAll(this);
    const wait = this.freetime - GameServer.serverTime;
    if (wait > 0) TimerManager.ins().doTimer(1000 * wait, 1, this._tellFree, this);
  }

  private _tellFree(): void {
    if (this.isFree) GG.MessageCenter.dispatch(MessageDef.ACTIVITY_UPDATE);
    else this._awaitFree();
  }
}
