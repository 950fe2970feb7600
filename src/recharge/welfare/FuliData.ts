import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { PayItemType } from '../constants/PayItemType';

type Info = Sproto['sc_welfare_info_request'];

/** The fields for the plain numbers of `sc_welfare_info`. What a message leaves out counts as 0. */
const places = {
  month: 'month',
  moncardlv: 'moncardlv',
  moncardcnt: 'moncardcnt',
  cardRecordFlag: 'cardrewardflag',
  superMonth: 'month2',
  superMonFlag: 'cardrewardflag2',
  superFirst: 'monthcardfirst',
  superSecond: 'monthcardsecond',
  lifttimeFund: 'forevercard',
  RealNameAuth: 'realNameAuth',
  BindPhone: 'bindPhone',
  lvMark: 'lvReward',
  welfareReward: 'welfareReward',
  avgLv: 'avgLv',
  totalreward: 'totalreward',
  weekresetday: 'weekresetday',
  monthendtime: 'monthendtime',
  dayCnt: 'logincount',
  record: 'loginreward',
} as const satisfies Partial<Record<keyof FuliData, keyof Info>>;

/** The player's welfare as the server sends it. In bit masks, bit n stands for number n. */
export class FuliData {
  /** Days of this month that were signed, and the one that today's signature takes; none until the server has told. */
  signDay = 0;
  canSignDay = 0;
  /** Signatures needed for the last box that was taken, and for the very last box. */
  signGetReward = 0;
  lastSignRewardId = 0;
  /** 1 once today's reward for recharging was taken. */
  rechargeSign = 0;
  /** Above 0, missed days cannot be signed. */
  readonly repairSignTime = 1;

  /** The monthly card: days left with today, recharges that count towards it, 0 until today's reward was taken. */
  month = 0;
  cardrecharge = 0;
  cardRecordFlag = 0;
  moncardlv = 0;
  moncardcnt = 0;
  /** The same for the greater one, and 1 for each of its two rewards at the beginning that was taken. */
  superMonth = 0;
  superMonrecharge = 0;
  superMonFlag = 0;
  superFirst = 0;
  superSecond = 0;
  /** 1 with the greatest card for life. */
  lifttimeFund = 0;
  /** Days left of the weekly card; unknown until the server has told. */
  week: number | undefined;
  /** The card for life: 0 until it runs; unknown until the server has told. */
  lifelong: number | undefined;
  /** Kinds of goods as which both cards are sold. */
  readonly monthType = PayItemType.MonthCard;
  readonly lifelongType = PayItemType.LifelongCard;

  /** Days on which the player has signed in, marks of the gifts that were taken, and how many gifts there are. */
  dayCnt = 0;
  record = 0;
  maxLoginDay = 0;
  /** Marks of the levels' gifts that were taken; there may be more than 31. */
  lvMark = 0;

  /** Days on which the player has recharged, and marks of the rewards for them that were taken. */
  rechargedaycnt = 0;
  rechargedayflag = 0;
  /** How often the gifts for recharging in a week and in a month were earned and taken. */
  weekrecharge: Sproto['welfare_recharge_gift'][] = [];
  monthrecharge: Sproto['welfare_recharge_gift'][] = [];
  weekresetday = 0;
  monthendtime = 0;
  /** By group from 1: marks of the generals' gifts that were bought. */
  petShootUp: readonly Sproto['welfare_hero_gift'][] = [];

  /** The reward for joining the group of players was taken, and its number. */
  JoinAuth = false;
  qqgroup = '';
  private _realName = 0;
  private _phone = 0;

  /** Boxes for a day's activity: marks of those that were taken, the best players and the level of all. */
  welfareReward = 0;
  rankData: readonly Sproto['welfare_rank'][] = [];
  avgLv = 0;
  totalreward = 0;

  /** The gold tree: how often each kind of shake was used today, and when that begins anew, in server seconds. */
  level = 0;
  exp = 0;
  odds = 1;
  shake: readonly number[] = [];
  drawBin: readonly number[] = [];
  amplitude = 0;
  moneyTreeTime = 0;
  maxIncreaseLevel = 0;
  maxUseCount = 0;
  /** Gold for signing in: days so far, and marks of the rewards that were taken. */
  addDayCount = 0;
  recordEdIndex = 0;

  /** Red packets that have not begun to fall. */
  briberyArr: Sproto['sc_welfare_bonus_add_request'][] = [];

  get IsMonth(): boolean {
    return this.month !== 0;
  }

  /** Whether the player has one of the two cards for life. */
  get IsLifelong(): boolean {
    return Boolean(this.lifelong || this.lifttimeFund);
  }

  /** Not 0 once the reward for telling the real name was taken. */
  get RealNameAuth(): number {
    return this._realName;
  }

  set RealNameAuth(state: number) {
    this._realName = state;
    GG.MessageCenter.dispatch(MessageDef.REALNAME_REWARD);
  }

  /** Not 0 once the reward for a telephone was taken. */
  get BindPhone(): number {
    return this._phone;
  }

  set BindPhone(state: number) {
    this._phone = state;
    GG.MessageCenter.dispatch(MessageDef.BOUNDPHONE_REWARD);
  }

  takeInfo(info: Info): void {
    for (const [member, field] of Object.entries(places)) this[member as keyof typeof places] = info[field] ?? 0;
    this.week = info.week;
    this.lifelong = info.lifelong;
    this.JoinAuth = info.joinQQGroup ?? false;
    this.rankData = info.rankData ?? [];
    this.takeRecharges(info);
  }

  /** Takes the fields that recharges change. */
  takeRecharges(info: Sproto['sc_welfare_update_info_request']): void {
    this.cardrecharge = info.cardrecharge ?? 0;
    this.superMonrecharge = info.cardrecharge2 ?? 0;
    this.rechargedaycnt = info.rechargedaycnt ?? 0;
    this.rechargedayflag = info.rechargedayflag ?? 0;
    this.weekrecharge = info.weekrginfos ?? [];
    this.monthrecharge = info.monthrginfos ?? [];
    this.petShootUp = info.herogiftlist ?? [];
  }
}
