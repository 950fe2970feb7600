import { rowsOf } from '../../config/tables';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { BitUtil } from '../../core/helpers/BitUtil';
import { CommonUtils } from '../../core/helpers/CommonUtils';
import { GG } from '../../core/registry/GG';
import { DateUtils } from '../../core/time/DateUtils';
import { GameServer } from '../../core/time/GameServer';
import type { Sproto } from '../../net/schema';
import type { LevelGiftRow } from '../tables';
import { FuliState } from './FuliState';
import type { HeroGiftRow } from './tables';

type RechargeGift = Sproto['welfare_recharge_gift'];

/** Whether a card can be had for what was recharged, or one that runs has a reward for today. */
const isCardRed = (price: number | undefined, recharged: number, days: number, isTaken: number): boolean =>
  days > 0 ? !isTaken : price !== undefined && recharged >= price;

const isEarned = ({ count = 0, rewardcnt = 0 }: RechargeGift): boolean => count > rewardcnt;

const giftOf = (gifts: readonly RechargeGift[], index: number): RechargeGift | undefined =>
  gifts.find((gift) => gift.index === index);

/** Checks for windows, icons and red dots about the player's welfare. */
export class FuliChecks extends FuliState {
  /** True until the player has looked at the page of the player group. */
  static QQqun = true;

  /** Whether today's signature, or something that signatures have earned, waits. */
  signShowRedPoint(): boolean {
    const { canSignDay } = this.FuliData;
    if (!this.CheckIsSign(canSignDay)) return true;
    return this.CheckIsCanGetAgainSignAward(canSignDay) || this.CheckIsCanGetSignReward();
  }

  GetMonthSignTimes(): number {
    return this.FuliData.signDay;
  }

  /** Signatures for the next box; for the last one when all were taken. */
  GetAccumSignId(): number {
    const { signGetReward, lastSignRewardId } = this.FuliData;
    return rowsOf(GG.Config.SignComboConfig).find(({ times }) => times > signGetReward)?.times ?? lastSignRewardId;
  }

  /** Whether there are enough signatures for a box, the next one if none is named. */
  CheckIsCanGetSignReward(times = this.GetAccumSignId()): boolean {
    const { signDay, signGetReward } = this.FuliData;
    return signDay >= times && signGetReward < times;
  }

  CheckIsSign(day = 0): boolean {
    return day <= this.FuliData.signDay;
  }

  /** Whether today's reward for having recharged waits. */
  CheckIsCanGetAgainSignAward(day: number): boolean {
    return this._isSecondLeft(day) && GG.RechargeModel.dailyRechare > 0;
  }

  /** Whether recharging would still bring one. */
  CheckIsCanAgainSign(day: number): boolean {
    return this._isSecondLeft(day) && GG.RechargeModel.dailyRechare <= 0;
  }

  private _isSecondLeft(day: number): boolean {
    return day === this.FuliData.canSignDay && !this.FuliData.rechargeSign;
  }

  hasLvGift(id: number): boolean {
    return CommonUtils.IsOneInBinary(this.FuliData.lvMark, id);
  }

  /** How many are left of a gift that not everybody can have; 0 for the others. */
  GetLvGiftSurpNum(id: number): number {
    const { number = 0 } = GG.Config.LvRewardConfig?.[id] ?? {};
    return number && number - (this.giftGetNumList[id - 1] ?? 0);
  }

  /** Whether a level's gift is left for the player. */
  hasLevelGift(): boolean {
    return this._levelGifts().length > 0;
  }

  /** Whether he has reached the level of one. */
  lvShowRedPoint(): boolean {
    return this._levelGifts().some(({ level }) => level <= GG.actorModel.level);
  }

  private _levelGifts(): LevelGiftRow[] {
    return rowsOf(GG.Config.LvRewardConfig).filter(
      ({ id, number }) => !this.hasLvGift(id) && (!number || this.GetLvGiftSurpNum(id) > 0),
    );
  }

  moonCardRed(): boolean {
    const { cardrecharge, month, cardRecordFlag } = this.FuliData;
    return isCardRed(GG.Config.NewMonthCardConfig?.[1]?.money, cardrecharge, month, cardRecordFlag);
  }

  moonSuperCardRed(): boolean {
    const { superMonrecharge, superMonth, superMonFlag } = this.FuliData;
    return isCardRed(GG.Config.NewMonthCardConfig?.[2]?.money, superMonrecharge, superMonth, superMonFlag);
  }

  /** Whether a reward of the card for life was taken. */
  GetFuliLifeCardState(index: number): boolean {
    return this.lifelongreward.includes(index);
  }

  QQRed(): boolean {
    // Pages set the flag on the class that they know, which may be derived from this one.
    const { QQqun } = this.constructor as typeof FuliChecks;
    return !this.FuliData.JoinAuth && QQqun;
  }

  /** Whether a box for today's activity waits. */
  PracticeShowRedPoint(): boolean {
    const { opentype, score = [] } = GG.Config.WelfareBaseConfig ?? {};
    if (opentype && !Deblocking.IsDeblocking(opentype)) return false;
    const { mCurActive } = GG.DailyModel.baseInfo;
    return score.some((points, at) => mCurActive >= points && !this.isReceive(at + 1));
  }

  isReceive(box: number): boolean {
    return BitUtil.Has(this.FuliData.welfareReward, box);
  }

  /** Whether gold for signing in waits. */
  GoldShowRedPoint(): boolean {
    const { addDayCount } = this.FuliData;
    return rowsOf(GG.Config.PresentGoldConfig).some(({ id, days }) => days <= addDayCount && !this.isReceiveGold(id));
  }

  isReceiveGold(id: number): boolean {
    return BitUtil.Has(this.FuliData.recordEdIndex, id);
  }

  /** Whether a reward for recharging day after day waits. */
  LianXuRechargeRed(): boolean {
    const { rechargedaycnt, rechargedayflag } = this.FuliData;
    if ((GameServer.serverOpenDay ?? 0) >= (GG.Config.FirstRechargeBaseConfig?.overday1 ?? Infinity)) return false;
    return rowsOf(GG.Config.EverRechargeConfig).some(
      ({ id, day }) => day <= rechargedaycnt && !BitUtil.Has(rechargedayflag, id),
    );
  }

  isCanGetWeekReward(index: number): boolean {
    return isEarned(giftOf(this.FuliData.weekrecharge, index) ?? {});
  }

  /** How often a week's gift was taken. */
  buyWeekTimes(index: number): number {
    return giftOf(this.FuliData.weekrecharge, index)?.rewardcnt ?? 0;
  }

  monthRechargeRed(): boolean {
    return this.FuliData.monthrecharge.some(isEarned);
  }

  isCanGetMonthReward(index: number): boolean {
    return isEarned(giftOf(this.FuliData.monthrecharge, index) ?? {});
  }

  getMonthTimes(index: number): number {
    return giftOf(this.FuliData.monthrecharge, index)?.rewardcnt ?? 0;
  }

  /** The first gift of a group that the player can still buy; the last one when he has all. */
  getConfig(group: number): HeroGiftRow | undefined {
    const gifts = GG.Config.HeroGiftConfig?.[group] ?? [];
    return gifts.find((gift) => this._isHeroGiftLeft(gift)) ?? gifts.at(-1);
  }

  /** Whether all of a group were bought. */
  getCurReward(group: number): boolean {
    const gift = this.getConfig(group);
    return !gift || !this._isHeroGiftLeft(gift);
  }

  private _isHeroGiftLeft({ id, index }: HeroGiftRow): boolean {
    const own = this.FuliData.petShootUp[id - 1];
    return own?.groupid === id && !BitUtil.Has(own.flag ?? 0, index);
  }

  /** Always false: rewards for daily recharges have no red dot. */
  isRedPoint(): boolean {
    return false;
  }

  isCanReward(_id: number): boolean {
    return false;
  }

  isCanGetDayReward(_id: number): boolean {
    return false;
  }

  /** Seconds that the player has been online today. */
  GetOnlineTime(): number {
    return this.onlineTime + GameServer.serverTime - this.loginTime;
  }

  IsDone(id: number): boolean {
    return this.GetOnlineTime() >= (GG.Config.onlineRewardCardConfig?.[id]?.time ?? Infinity);
  }

  IsGetOnlineAwrad(id: number): boolean {
    return this.onlineRwardRecord[id - 1] === 1;
  }

  /** When it is so late, such as "24:00:00", on an open day of the server: in milliseconds, by the device's midnights. */
  leftTime(clock: string, serverDay: number): number {
    const [hours = 0, minutes = 0, seconds = 0] = clock.split(':').map(Number);
    const midnight = new Date(GameServer.serverTimeMilli);
    midnight.setHours(24 * (serverDay - (GameServer.serverOpenDay ?? 0)), 0, 0, 0);
    return midnight.getTime() + DateUtils.changeToMS(hours, minutes, seconds);
  }
}
