import { rowsOf } from '../config/tables';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BitUtil } from '../core/helpers/BitUtil';
import { Claims } from '../core/helpers/Claims';
import { MoneyConst } from '../core/money/MoneyConst';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { ArrayCollection } from '../engine/ui/ArrayCollection';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { filterPlat, listedPayItems, payItemsHere } from '../shared/trade/payList';
import { PayItemType } from './constants/PayItemType';
import { PaymentEntry } from './PaymentEntry';
import type { FirstRechargeRow, PayItemRow } from './tables';

/** A single payment of so many yuan takes the last gift of the first recharge. */
const firstRecharge = 200;

/** The rewards of a first recharge: the days since, and a bit for each day whose reward was taken. */
type LoginReward = Required<Sproto['recharge_login_reward']>;

/** Payments, what they add up to, and the rewards for that. */
export class RechargeModel extends PaymentEntry {
  static readonly filterPlat = filterPlat;

  /** In yuan: recharged today, and altogether. */
  todayRechargeNum = 0;
  totalRechargeMoney = 0;
  /** As the server counts it. */
  totalRechargeNum = 0;
  /** The greatest single payment; 0 for whoever has never paid. */
  MaxRechargeNum = 0;
  /** 0 for whoever has never paid. */
  choicerechare = 0;
  /** What counts towards the rewards for all that was recharged, and which of them were taken. */
  hlczRecharge = 0;
  rewardState: ReadonlySet<number> = new Set();
  /** What was bought with the bonus of the first time. */
  reward: ReadonlySet<number> = new Set();
  /** What was recharged today, in money and in ingots, and 1 once today's reward for it was taken. */
  dailyRechare = 0;
  mDailyrechareyb = 0;
  mDailyrecharerec = 0;
  dailyReward = 0;
  /** Today's rewards in `DailyrechargeConfig`. */
  dailyId = 0;
  loginreward: readonly LoginReward[] = [];
  /** Pieces of the boss's shield that wait to be taken. */
  ShellGift: Sproto['drop_gift'][] = [];
  ShellCnt = 0;
  private readonly _claims = new Claims();
  /** The player's ingots and payments at his last order, to notice when it has arrived. */
  private _before: { ingots: number; paid: number } | undefined;

  constructor() {
    super();
    GG.MessageCenter.addListener(MessageDef.YB_CHANGE, this._tellIngots, this);
    this.regNetMsg(S2cProtocol.sc_recharge_count, (sums) => {
      this.todayRechargeNum = sums.today ?? 0;
      this.totalRechargeNum = sums.totalRecharge ?? 0;
      this.totalRechargeMoney = sums.rechargeNum ?? 0;
      this.MaxRechargeNum = sums.maxrecharge ?? 0;
      this.choicerechare = -this.MaxRechargeNum;
      this.hlczRecharge = sums.firstrecharge ?? 0;
      GG.MessageCenter.dispatch(MessageDef.PLAYER_RECHARGE_UPDATE);
      Deblocking.Update(DeblockType.FirstRecharge);
    });
    this.regNetMsg(S2cProtocol.sc_recharge_double, ({ reward = [], choicerechare = 0 }) => {
      this.reward = new Set(reward);
      this.choicerechare = choicerechare;
      GG.MessageCenter.dispatch(MessageDef.RECHARGE_UPDATE, reward);
    });
    this.regNetMsg(S2cProtocol.sc_recharge_first_info, ({ firstreward = [] }) => {
      this.rewardState = new Set(firstreward);
      this._claims.check();
      GG.MessageCenter.dispatch(MessageDef.RECHARGE_FIRST_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_recharge_dailyrechare, (today) => {
      this.dailyRechare = today.dailyrechare ?? 0;
      this.dailyReward = today.rewardmark ?? 0;
      this.dailyId = today.dailyid ?? 0;
      this.mDailyrechareyb = today.dailyrechareyb ?? 0;
      this.mDailyrecharerec = today.dailyrecharerec ?? 0;
      this._claims.check();
      GG.MessageCenter.dispatch(MessageDef.RECHARGE_DAILY_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_recharge_max_login_reward, ({ loginreward = [] }) => {
      if (!loginreward.length) return;
      this.loginreward = loginreward.map(({ id = 0, daycnt = 0, reward = 0 }) => ({ id, daycnt, reward }));
      this._claims.check();
      GG.MessageCenter.dispatch(MessageDef.LOGIN_REWARD);
    });
    this.regNetMsg(S2cProtocol.sc_welfare_drop_gift, ({ giftlist = [], giftcnt = 0, isnew }) => {
      this.ShellGift = giftlist;
      this.ShellCnt = giftcnt;
      GG.MessageCenter.dispatch(MessageDef.SHELLAWARD_UPDATE);
      if (isnew) GG.MessageCenter.dispatch(MessageDef.SHELLAWARD_NEW);
    });
  }

  /** What first recharges bring on this platform, by their amount. */
  static GetFirstRechargeList(): FirstRechargeRow[] {
    const rows = rowsOf(GG.Config.FirstChongConfig).filter(({ qudao }) => filterPlat(qudao));
    return rows.sort((a, b) => a.recharge - b.recharge);
  }

  override sendRecharge(payId: number): void {
    const isIngots = GG.Config.PayItemsConfig?.[payId]?.type === PayItemType.Ingots;
    this._before = isIngots ? { ingots: GG.actorModel.yb, paid: this.totalRechargeNum } : undefined;
    super.sendRecharge(payId);
  }

  getTotalMoney(): number {
    return this.totalRechargeMoney;
  }

  IsFirstRecharged(): boolean {
    return this.MaxRechargeNum > 0;
  }

  IsFinishFirstRecharged(): boolean {
    return this.MaxRechargeNum >= firstRecharge;
  }

  /** All that is sold on this device and platform. */
  getPayItemsConfig(): PayItemRow[] {
    return payItemsHere();
  }

  /** What the list of recharges shows. */
  getListItemData(): ArrayCollection {
    return new ArrayCollection(listedPayItems());
  }

  GetLoginRewardDataById(id: number): LoginReward | undefined {
    return this.loginreward.find((record) => record.id === id);
  }

  /** Whether a day's reward of a first recharge waits. */
  FirstRechargeRed(id: number): boolean {
    const own = this.GetLoginRewardDataById(id);
    return own !== undefined && daysOf(id).some((day) => day <= own.daycnt && !BitUtil.Has(own.reward, day));
  }

  /** The place of the last day whose reward was taken; -1 before the first one. */
  getRewardDay(id: number): number {
    const { daycnt = 0, reward = 0 } = this.GetLoginRewardDataById(id) ?? {};
    if (!reward) return -1;
    return Math.max(
      0,
      daysOf(id).findLastIndex((day) => day <= daycnt && BitUtil.Has(reward, day)),
    );
  }

  /** Whether a reward of the first recharges is left; before the first one all are. */
  IsFinishFirstReward(): boolean {
    const isLeft = ({ id, reward }: LoginReward) => daysOf(id).some((day) => !BitUtil.Has(reward, day));
    return !this.loginreward.length || this.loginreward.some(isLeft);
  }

  /** Whether a reward for all that was recharged waits. */
  CheckFirstChargeRedPoint(id: number): boolean {
    const needed = GG.Config.FirstRechargeConfig?.[id]?.recharge ?? Infinity;
    return !this.rewardState.has(id) && this.hlczRecharge >= needed;
  }

  HaveShell(): boolean {
    return this.ShellGift.some(({ expiretime = 0 }) => expiretime > GameServer.serverTime);
  }

  /** Takes the reward for all that was recharged. */
  sendRechargeFirstReward(id: number): void {
    this._claims.send(
      `sum${id}`,
      () => this.Rpc(C2sProtocol.cs_recharge_first_reward, { id }),
      () => (this.rewardState.has(id) ? (GG.Config.FirstRechargeConfig?.[id]?.item ?? []) : []),
    );
  }

  /** Takes a day's reward of a first recharge; `entry` counts them from 1. */
  sendGetReward(id: number, entry: number): void {
    const { day = 0, rewards = [] } = GG.Config.FirstChongConfig?.[id]?.show[entry - 1] ?? {};
    this._claims.send(
      `gift${id}.${entry}`,
      () => this.Rpc(C2sProtocol.cs_recharge_got_max_login_reward, { index: id, daycnt: entry }),
      () => (BitUtil.Has(this.GetLoginRewardDataById(id)?.reward ?? 0, day) ? rewards : []),
    );
  }

  /** Takes the reward for the first recharge of today. */
  SendDailyRecharge(): void {
    this._claims.send(
      'today',
      () => this.Rpc(C2sProtocol.cs_recharge_got_daily_recharge_reward),
      () => (this.mDailyrecharerec ? (GG.Config.WelfareBaseConfig?.dailychargereward ?? []) : []),
    );
  }

  /** Takes a reward for what was recharged today: `optype` 1 is the day's own, 0 the one for many such days. */
  sendRechargeDailyReward(id: number, optype: number): void {
    this.Rpc(C2sProtocol.cs_welfare_daily_recharge_reward, { id, optype });
  }

  private _tellIngots(): void {
    if (!this._before || this.totalRechargeNum <= this._before.paid) return;
    const count = GG.actorModel.yb - this._before.ingots;
    if (count <= 0) return;
    this._before = undefined;
    GG.UserTips.showGetRewardTips([{ type: 0, id: MoneyConst.yuanbao, count }]);
  }

  protected override OnSignIn(): void {
    this.loginreward = [];
  }

  GetShellGift(index: number, giftid: number): void {
    this.Rpc(C2sProtocol.cs_welfare_reward_drop_gift, { index, giftid });
    GG.MessageCenter.dispatch(MessageDef.SHELLAWARD_UPDATE);
  }
}

/** The days on which a first recharge brings rewards. */
const daysOf = (id: number): number[] => GG.Config.FirstChongConfig?.[id]?.show.map(({ day }) => day) ?? [];
