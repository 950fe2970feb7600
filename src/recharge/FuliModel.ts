import { rowsOf } from '../config/tables';
import { MessageDef } from '../core/events/MessageDef';
import { BitUtil } from '../core/helpers/BitUtil';
import { CommonUtils } from '../core/helpers/CommonUtils';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import './tables';

/** What the server tells of the welfare page. */
export class FuliData {
  /** Days of this month that were signed, and the one that today's signature takes. */
  signDay = 0;
  canSignDay = 1;
  /** Signatures that the last reward for many of them asked for. */
  signGetReward = 0;
  /** 1 once today's reward for recharging was taken. */
  rechargeSign = 0;
  /** The monthly card: days left, recharges that count towards it, 0 until today's reward was taken. */
  month = 0;
  cardrecharge = 0;
  cardRecordFlag = 0;
  /** Its level. */
  moncardlv = 0;
  /** The same for the greater one. */
  superMonth = 0;
  superMonrecharge = 0;
  superMonFlag = 0;
  /** The card for life; 0 without it. */
  lifelong = 0;
  /** Days on which the player has signed in, and a bit for each whose gift was taken, from bit 1. */
  dayCnt = 0;
  record = 0;
  /** A bit for each level's gift that was taken, by its id. */
  lvMark = 0;
  /** Days on which the player has recharged, and a bit for each reward for them that was taken. */
  rechargedaycnt = 0;
  rechargedayflag = 0;
  /** Rewards that were taken: for joining the group of players, for telling the real name, for a telephone. */
  JoinAuth = false;
  RealNameAuth = false;
  BindPhone = false;
  /** Number of the group in which players find help. */
  qqgroup = '';
  /** The first entry is how often the gold tree was shaken today. */
  shake: readonly number[] = [];
}

/** Whether a card can be had for what was recharged, or one that runs has a reward for today. */
const isCardRed = (price: number | undefined, recharged: number, days: number, isTaken: number): boolean =>
  days > 0 ? !isTaken : price !== undefined && recharged >= price;

/** The welfare page. */
export class FuliModel extends BaseSystem {
  /** The player has not looked at the page of the group yet. */
  static QQqun = true;

  /** Absent until the server has told. */
  FuliData: FuliData | undefined;
  /** Not 0 once the reward for following the game, and for keeping it, was taken. */
  followwx = 0;
  collect = 0;
  /** How often each level's gift was taken on the server, by its id from 1. */
  giftGetNumList: readonly number[] = [];

  /** Of the growth fund: whether it is bought, and the rewards that were taken. Absent until the server has told. */
  growfund: { active?: number; lvreward?: readonly number[]; ctreward?: readonly number[] } | undefined;

  /** Seconds online as the server told them last, when it did, and 1 for each reward for them that was taken. */
  private _online = { seconds: 0, since: 0 };
  onlineRwardRecord: readonly number[] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_Online_awrad_info, ({ onlineTime, record }) => {
      if (onlineTime !== undefined) this._online = { seconds: onlineTime, since: GameServer.serverTime };
      this.onlineRwardRecord = record ?? this.onlineRwardRecord;
      GG.MessageCenter.dispatch(MessageDef.ONLINE_AWARD_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_welfare_info, ({ lvReward = 0, nums }) => {
      this.FuliData ??= new FuliData();
      this.FuliData.lvMark = lvReward;
      this.giftGetNumList = nums ?? this.giftGetNumList;
      GG.MessageCenter.dispatch(MessageDef.FULI_GET_GIFT_SUCCEED);
    });
    this.regNetMsg(S2cProtocol.sc_welfare_update_lv_nums, ({ nums = [] }) => {
      this.giftGetNumList = nums;
      GG.MessageCenter.dispatch(MessageDef.FULI_GET_LVGIFT_SUCCEED);
    });
  }

  /** Asks how often each level's gift was taken on the server. */
  SendGetLvGiftData(): void {
    this.Rpc(C2sProtocol.cs_welfare_lv_nums);
  }

  /** Takes the gift of a level. Others may have been faster. */
  sendLvGiftBag(id: number): void {
    this.Rpc(C2sProtocol.cs_welfare_lv_reward, { no: id }, (reply) => {
      if (!reply?.ret) {
        // A refusal for another reason has told it.
        if (reply?.ret === false) GG.UserTips.showTips('领取人数已满');
        this.SendGetLvGiftData();
        return;
      }
      GG.UserTips.showTips('领取成功');
      GG.UserTips.showGetRewardTips(GG.Config.LvRewardConfig?.[id]?.reward);
      this.FuliData ??= new FuliData();
      this.FuliData.lvMark = reply.lvReward ?? this.FuliData.lvMark;
      GG.MessageCenter.dispatch(MessageDef.FULI_GET_LVGIFT_SUCCEED);
    });
  }

  /** How many are left of a gift that not everybody can have; 0 for the others. */
  GetLvGiftSurpNum(id: number): number {
    const { number = 0 } = GG.Config.LvRewardConfig?.[id] ?? {};
    return number && number - (this.giftGetNumList[id - 1] ?? 0);
  }

  hasLvGift(id: number): boolean {
    return CommonUtils.IsOneInBinary(this.FuliData?.lvMark ?? 0, id);
  }

  /** Asks for the number of the group in which players find help. */
  GetQQ(): void {
    this.Rpc(C2sProtocol.cs_welfare_qqgroup, undefined, (reply) => {
      this.FuliData ??= new FuliData();
      this.FuliData.qqgroup = reply?.qqgroup ?? '';
      GG.MessageCenter.dispatch(MessageDef.FULI_GET_QQ_SUCCEED);
    });
  }

  /** Seconds that the player has been online today. */
  GetOnlineTime(): number {
    return this._online.seconds + GameServer.serverTime - this._online.since;
  }

  IsGetOnlineAwrad(id: number): boolean {
    return this.onlineRwardRecord[id - 1] === 1;
  }

  /** Whether today's signature, or something that signatures have earned, waits. */
  signShowRedPoint(): boolean {
    const { FuliData: data } = this;
    if (!data) return false;
    if (data.signDay < data.canSignDay) return true;
    return (GG.RechargeModel.dailyRechare > 0 && !data.rechargeSign) || this.CheckIsCanGetSignReward();
  }

  /** Whether there are enough signatures for the next reward of many. */
  CheckIsCanGetSignReward(): boolean {
    const { signDay = 0, signGetReward = 0 } = this.FuliData ?? {};
    const next = rowsOf(GG.Config.SignComboConfig).find(({ times }) => times > signGetReward);
    return next !== undefined && signDay >= next.times;
  }

  /** Whether a level's gift is left for the player. */
  hasLevelGift(): boolean {
    return this._levelGifts().length > 0;
  }

  /** Whether he has reached the level of one. */
  lvShowRedPoint(): boolean {
    return this._levelGifts().some(({ level }) => level <= GG.actorModel.level);
  }

  /** Whether a reward for recharging day after day waits. */
  LianXuRechargeRed(): boolean {
    const { rechargedaycnt = 0, rechargedayflag = 0 } = this.FuliData ?? {};
    return rowsOf(GG.Config.EverRechargeConfig).some(
      ({ id, day }) => day <= rechargedaycnt && !BitUtil.Has(rechargedayflag, id),
    );
  }

  moonCardRed(): boolean {
    const { FuliData: data } = this;
    const price = GG.Config.NewMonthCardConfig?.[1]?.money;
    return data !== undefined && isCardRed(price, data.cardrecharge, data.month, data.cardRecordFlag);
  }

  moonSuperCardRed(): boolean {
    const { FuliData: data } = this;
    const price = GG.Config.NewMonthCardConfig?.[2]?.money;
    return data !== undefined && isCardRed(price, data.superMonrecharge, data.superMonth, data.superMonFlag);
  }

  QQRed(): boolean {
    return this.FuliData !== undefined && !this.FuliData.JoinAuth && FuliModel.QQqun;
  }

  private _levelGifts() {
    if (!this.FuliData) return [];
    return rowsOf(GG.Config.LvRewardConfig).filter(
      ({ id, number }) => !this.hasLvGift(id) && (!number || this.GetLvGiftSurpNum(id) > 0),
    );
  }
}
