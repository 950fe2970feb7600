import { rowsOf } from '../../config/tables';
import type { MessageCenter } from '../../core/events/MessageCenter';
import { MessageDef } from '../../core/events/MessageDef';
import { Claims } from '../../core/helpers/Claims';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { FuliData } from './FuliData';
import '../tables';
import './tables';

/** Where red packets fall. */
const packetsView = 'BriberyBasePanel';

const rowsBesides0 = (table: object | undefined): number =>
  Object.keys(table ?? {}).filter((key) => key !== '0').length;

export const tell: MessageCenter['dispatch'] = (event, ...details) => GG.MessageCenter.dispatch(event, ...details);

/** The parts of the player's welfare that have messages of their own. */
export class FuliState extends BaseSystem {
  readonly FuliData = new FuliData();

  /** What was recharged today, in yuan, and by sum to recharge in a day, from 1, what has come of it. */
  dailyrecharge = 0;
  dailyrginfos: readonly Sproto['welfare_daily_recharge'][] = [];

  /** Rewards of the card for life that were taken. */
  lifelongreward: readonly number[] = [];
  /** How often each level's gift was taken on the server, by its id from 1. */
  giftGetNumList: readonly number[] = [];

  /** Not 0 once the reward for following the game, and for keeping it, was taken. */
  followwx = 0;
  collect = 0;
  /** Rewards left for sharing it, and when the next can be had, in server seconds. */
  sharecnt = 0;
  sharetime = 0;

  /** The growth fund: whether it is bought, and the rewards that were taken. Absent until the server has told. */
  growfund: Sproto['grow_fund'] | undefined;
  /** How many players have bought it. */
  growfundcnt = 0;

  /** Seconds online as the server told them last, when it did, and 1 for each reward for them that was taken. */
  onlineTime = 0;
  loginTime = 0;
  onlineRwardRecord: readonly number[] = [];

  permanentCardInfo: Sproto['sc_permanent_card_info_request'] | undefined;
  monthFoundationInfo: Sproto['sc_month_foundation_info_request'] | undefined;

  /** Claims of rewards that the server answers only with a push. */
  protected readonly claims = new Claims();

  constructor() {
    super();
    this._hearOfWelfare();
    this._hearOfFunds();
    this._hearOfGold();
    this._hearOfPlatform();
  }

  protected override Init(): void {
    const { CashCowAmplitudeConfig, CashCowBasicConfig, SignComboConfig, SevenDayConfig } = GG.Config;
    const { FuliData: data } = this;
    data.maxIncreaseLevel = rowsBesides0(CashCowAmplitudeConfig);
    data.maxUseCount = rowsBesides0(CashCowBasicConfig);
    data.lastSignRewardId = rowsOf(SignComboConfig).at(-1)?.times ?? 0;
    data.maxLoginDay = rowsOf(SevenDayConfig).length;
    data.briberyArr = [];
  }

  protected override OnSignIn(): void {
    this.onlineTime = 0;
    this.onlineRwardRecord = [];
  }

  private _hearOfWelfare(): void {
    this.regNetMsg(S2cProtocol.sc_welfare_info, (info) => {
      this._takeDailyRecharge(info);
      this.lifelongreward = info.lifelongreward ?? [];
      this.giftGetNumList = info.nums ?? this.giftGetNumList;
      this.FuliData.takeInfo(info);
      this.claims.check();
      tell(MessageDef.FULI_GET_GIFT_SUCCEED);
      if (info.month || info.lifelong || info.month2) tell(MessageDef.FULI_MONTH_WEEK_CHANGE);
    });
    this.regNetMsg(S2cProtocol.sc_welfare_update_info, (info) => {
      this._takeDailyRecharge(info);
      this.FuliData.takeRecharges(info);
      tell(MessageDef.FULI_GET_GIFT_SUCCEED);
    });
    this.regNetMsg(S2cProtocol.sc_permanent_card_info, (info) => {
      this.permanentCardInfo = info;
      tell(MessageDef.FULI_GET_GIFT_SUCCEED);
    });
    this.regNetMsg(S2cProtocol.sc_welfare_update_lv_nums, ({ nums = [] }) => {
      this.giftGetNumList = nums;
      tell(MessageDef.FULI_GET_LVGIFT_SUCCEED);
    });
    this.regNetMsg(S2cProtocol.sc_welfare_signin_info, (info) => {
      this.FuliData.signDay = info.oversign ?? 0;
      this.FuliData.canSignDay = info.cansign || 1;
      this.FuliData.signGetReward = info.totalreward ?? 0;
      this.FuliData.rechargeSign = info.rechargesign ?? 0;
      tell(MessageDef.SING_DATA_UPDATE);
    });
  }

  private _hearOfFunds(): void {
    this.regNetMsg(S2cProtocol.sc_welfare_grow_fund_info, ({ growfund }) => {
      this.growfund = growfund;
      this.claims.check();
      tell(MessageDef.GROWFUND_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_welfare_grow_fund_count, ({ growfundcnt = 0 }) => {
      this.growfundcnt = growfundcnt;
      tell(MessageDef.GROWFUND_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_month_foundation_info, (info) => {
      this.monthFoundationInfo = info;
      tell(MessageDef.RECHARGE_MOON_REWARD);
    });
  }

  private _hearOfGold(): void {
    this.regNetMsg(S2cProtocol.sc_cashCow_info, (info) => {
      const { level = 0, exp = 0, odds = 1, shake = [], drawBin = [], amplitude = 0, freetime = 0 } = info;
      Object.assign(this.FuliData, { level, exp, odds, shake, drawBin, amplitude, moneyTreeTime: freetime });
      this.claims.check();
      tell(MessageDef.FULI_GOLDTREE_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_accu_login, ({ count = 0, record = 0 }) => {
      this.FuliData.addDayCount = count;
      this.FuliData.recordEdIndex = record;
      this.claims.check();
      tell(MessageDef.FULI_GIVEGOLD_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_Online_awrad_info, ({ onlineTime, record }) => {
      if (onlineTime !== undefined) {
        this.loginTime = GameServer.serverTime;
        this.onlineTime = onlineTime || this.onlineTime;
      }
      this.onlineRwardRecord = record ?? this.onlineRwardRecord;
      this.claims.check();
      tell(MessageDef.ONLINE_AWARD_UPDATE);
    });
  }

  private _hearOfPlatform(): void {
    this.regNetMsg(S2cProtocol.sc_welfare_extra_info, (info) => {
      this.followwx = info.followwx ?? 0;
      this.sharecnt = info.sharecnt ?? 0;
      this.sharetime = info.sharetime ?? 0;
      this.collect = info.storeyx ?? 0;
      this.claims.check();
      tell(MessageDef.SHARE_FOCUSE_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_welfare_bonus_add, (packet) => {
      this.FuliData.briberyArr.push(packet);
      if (!GG.ViewManager.isShow(packetsView)) GG.ViewManager.open(packetsView);
      tell(MessageDef.FULI_GET_HAVEBRIBERY);
    });
  }

  private _takeDailyRecharge({ dailyrecharge = 0, dailyrginfos = [] }: Sproto['sc_welfare_update_info_request']): void {
    this.dailyrecharge = dailyrecharge;
    this.dailyrginfos = dailyrginfos;
  }
}
