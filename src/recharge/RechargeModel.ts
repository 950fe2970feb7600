import { rowsOf } from '../config/tables';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BitUtil } from '../core/helpers/BitUtil';
import { launcher } from '../core/host/launcher';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { serverClock } from '../core/time/serverClock';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import type { FirstRechargeRow } from './tables';

const firstRecharge = 200;

/** Payments and what they add up to. */
export class RechargeModel extends BaseSystem {
  /** The greatest single payment. */
  MaxRechargeNum = 0;
  /** Pieces of the boss's shield that wait to be taken. */
  ShellGift: Sproto['drop_gift'][] = [];
  ShellCnt = 0;
  /** What was recharged today, in money and in ingots, and 1 once today's reward for it was taken. */
  dailyRechare = 0;
  mDailyrechareyb = 0;
  mDailyrecharerec = 0;
  /** Rewards of first recharges: the days since, and a bit for each day whose reward was taken. */
  loginreward: readonly { id: number; daycnt: number; reward: number }[] = [];
  /** What counts towards the rewards for all that was recharged, and which of them were taken. */
  hlczRecharge = 0;
  readonly rewardState = new Set<number>();
  private _totalMoney = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_recharge_count, ({ maxrecharge = 0, rechargeNum = 0, firstrecharge = 0 }) => {
      this.MaxRechargeNum = maxrecharge;
      this._totalMoney = rechargeNum;
      this.hlczRecharge = firstrecharge;
      GG.MessageCenter.dispatch(MessageDef.PLAYER_RECHARGE_UPDATE);
      Deblocking.Update(DeblockType.FirstRecharge);
    });
    this.regNetMsg(S2cProtocol.sc_welfare_drop_gift, ({ giftlist = [], giftcnt = 0, isnew }) => {
      this.ShellGift = giftlist;
      this.ShellCnt = giftcnt;
      GG.MessageCenter.dispatch(MessageDef.SHELLAWARD_UPDATE);
      if (isnew) GG.MessageCenter.dispatch(MessageDef.SHELLAWARD_NEW);
    });
  }

  /**
   * Whether something is meant for the platform that the player comes from. The list begins with 1 when it names the
   * only ones, with 0 when it names the ones that are left out; without a list it is meant for all.
   */
  static filterPlat(list: readonly number[] | undefined): boolean {
    if (!list) return true;
    const [isOnly, ...platforms] = list;
    return platforms.includes(launcher().WindowData._GetPlatformId()) === Boolean(isOnly);
  }

  /** What first recharges bring on this platform, by their amount. */
  static GetFirstRechargeList(): FirstRechargeRow[] {
    const rows = rowsOf(GG.Config.FirstChongConfig).filter(({ qudao }) => RechargeModel.filterPlat(qudao));
    return rows.sort((a, b) => a.recharge - b.recharge);
  }

  /** Whether a day's reward of a first recharge waits. */
  FirstRechargeRed(id: number): boolean {
    const own = this.loginreward.find((record) => record.id === id);
    const days = GG.Config.FirstChongConfig?.[id]?.show ?? [];
    return own !== undefined && days.some(({ day }) => day <= own.daycnt && !BitUtil.Has(own.reward, day));
  }

  /** Whether a reward for all that was recharged waits. */
  CheckFirstChargeRedPoint(id: number): boolean {
    const needed = GG.Config.FirstRechargeConfig?.[id]?.recharge ?? Infinity;
    return !this.rewardState.has(id) && this.hlczRecharge >= needed;
  }

  /** Whether a reward of the first recharges is left; before the first one all are. */
  IsFinishFirstReward(): boolean {
    const isLeft = ({ id, reward }: (typeof this.loginreward)[number]) =>
      GG.Config.FirstChongConfig?.[id]?.show.some(({ day }) => !BitUtil.Has(reward, day)) ?? false;
    return !this.loginreward.length || this.loginreward.some(isLeft);
  }

  HaveShell(): boolean {
    return this.ShellGift.some(({ expiretime = 0 }) => expiretime > serverClock.seconds);
  }

  GetShellGift(index: number, giftid: number): void {
    this.Rpc(C2sProtocol.cs_welfare_reward_drop_gift, { index, giftid });
    GG.MessageCenter.dispatch(MessageDef.SHELLAWARD_UPDATE);
  }

  getTotalMoney(): number {
    return this._totalMoney;
  }

  IsFirstRecharged(): boolean {
    return this.MaxRechargeNum > 0;
  }

  IsFinishFirstRecharged(): boolean {
    return this.MaxRechargeNum >= firstRecharge;
  }
}
