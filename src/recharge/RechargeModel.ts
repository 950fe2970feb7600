import { rowsOf } from '../config/tables';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BitUtil } from '../core/helpers/BitUtil';
import { LocationProperty } from '../core/host/LocationProperty';
import { isGameMaster, launcher } from '../core/host/launcher';
import { hostPage } from '../core/host/page';
import { UpLoadDataCenter } from '../core/host/UpLoadDataCenter';
import { BaseSystem } from '../core/registry/BaseSystem';
import { ask } from '../core/registry/dialogs';
import { GG } from '../core/registry/GG';
import { serverClock } from '../core/time/serverClock';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { ageRefusal, orderOf, type PaymentOrder, payItemOf } from './payment';
import type { FirstRechargeRow } from './tables';

const firstRecharge = 200;
/** Milliseconds from one payment to the next: a second tap is no second order. */
const payPause = 1000;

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
  /** In milliseconds of the server. */
  lastPayTime = 0;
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

  /** Buys something for money. What comes of it the server tells by itself. */
  sendRecharge(payId: number): void {
    const now = serverClock.milliseconds;
    if (this.lastPayTime && this.lastPayTime + payPause > now) return;
    this.lastPayTime = now;
    const item = payItemOf(payId);
    if (!item) console.log('not found recharge id => ', payId);
    else if (isGameMaster()) {
      ask({
        text: `充值套餐id：${payId}，价格：${item.cash}元`,
        onConfirm: () => this.Rpc(C2sProtocol.cs_recharge_normal, { rechargeid: payId }),
        canRefuse: true,
      });
    } else this._pay(orderOf(item));
  }

  private _pay(order: PaymentOrder): void {
    if (!hostPage().__REC__) {
      console.log('not recharge !!!');
      return;
    }
    if (LocationProperty.IsShowRealName() && this._isRefused(Number(order.amount) || 0)) return;
    this.Rpc(C2sProtocol.cs_recharge_get_order_number, undefined, ({ order_number = 0 }) => {
      order.cpNo = String(order_number);
      LocationProperty.Recharge(order);
      UpLoadDataCenter.UploadRecharge(order);
      LocationProperty.UploadRecharge(order);
    });
  }

  /** Whoever is not known by name, or too young for such a sum, is told so. */
  private _isRefused(amount: number): boolean {
    const { isRealName, age, monthMoney } = GG.actorModel;
    if (!isRealName) {
      ask({
        text: '由于您是尚未实名认证,不能进行充值!',
        style: 'sure',
        confirmLabel: '实名认证',
        onConfirm: () => LocationProperty.GoToRealNameAuth(),
      });
      return true;
    }
    const text = ageRefusal(Math.max(0, age), amount, monthMoney);
    if (text) ask({ text, style: 'sure', confirmLabel: '确定' });
    return text !== undefined;
  }

  IsFirstRecharged(): boolean {
    return this.MaxRechargeNum > 0;
  }

  IsFinishFirstRecharged(): boolean {
    return this.MaxRechargeNum >= firstRecharge;
  }
}
