import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { GameServer } from '../../../core/time/GameServer';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { number, type Read, record, rewards, text } from '../../data/readers';

/** A day of the card; the first one also says what the card is and costs. */
export const cardDay = record({
  /** Days of the card, and days from the activity's beginning on which it is sold. */
  time: number,
  /** What buying it brings. */
  reward: rewards,
  dailyreward: rewards,
  /** In yuan. */
  recharge: number,
  rechargeid: number,
  /** What heads the two rewards in the popup. */
  pic1: text,
  pic2: text,
});
export type CardDay = Read<typeof cardDay>;
type Rewards = CardDay['reward'];

const daySeconds = 86_400;

/** A card that is bought once and brings something each day, also when the activity is over. */
export class ActivityType9Data extends ActivityBaseData<CardDay> {
  protected override readonly readRow = cardDay;
  /** The activity's day, and the one on which the card was bought; 0 or less for none. */
  curDay = 0;
  buyDay = 0;
  /** Whether today's reward waits, if the card is bought, and that for buying it. */
  canGet = false;
  isCanGetActReward = false;

  override update({ today = 0, count = -1, rebateState = false, status }: ActivityInfo): void {
    this.curDay = today;
    this.buyDay = count;
    this.canGet = !rebateState;
    this.isCanGetActReward = status === 0;
  }

  IsBuy(): boolean {
    return this.buyDay > 0;
  }

  GetContinuedDay(): number {
    return this.GetConfig()[0]?.time ?? 0;
  }

  /** The server second until which the card is sold. */
  GetActContinuedEndTime(): number {
    return this.startTime + this.GetContinuedDay() * daySeconds;
  }

  IsCanBuy(): boolean {
    return GameServer.serverTime < this.GetActContinuedEndTime();
  }

  CheckIsCanGetToday(): boolean {
    return this.IsBuy() && this.canGet;
  }

  GetActReward(): Rewards {
    return this.GetConfig()[0]?.reward ?? [];
  }

  GetDailyRewardByDay(day: number): Rewards {
    return this.GetConfig()[Math.max(0, day - 1)]?.dailyreward ?? [];
  }

  GetRechargeNum(): number {
    return this.GetConfig()[0]?.recharge ?? 0;
  }

  GetRechargeId(): number {
    return this.GetConfig()[0]?.rechargeid ?? 0;
  }

  GetPic1(): string {
    return this.GetConfig()[0]?.pic1 ?? '';
  }

  GetPic2(): string {
    return this.GetConfig()[0]?.pic2 ?? '';
  }

  GetMaxDay(): number {
    return this.GetConfig().length;
  }

  /** The card's day today, from 1. */
  get cardDay(): number {
    return this.curDay - this.buyDay + 1;
  }

  /** The day whose reward comes next; that is today's while it waits, and the first before the card is bought. */
  get nextDay(): number {
    if (!this.IsBuy()) return 1;
    return this.canGet ? this.cardDay : this.cardDay + 1;
  }

  IsGetAllReward(): boolean {
    if (!this.IsBuy()) return false;
    return this.cardDay > this.GetMaxDay() || (this.cardDay === this.GetMaxDay() && !this.canGet);
  }

  override hasReward(): boolean {
    return (this.IsBuy() && this.isCanGetActReward) || this.CheckIsCanGetToday();
  }

  override isOpenActivity(): boolean {
    if (this.IsBuy()) return !this.IsGetAllReward() || this.isCanGetActReward;
    return this.IsCanBuy() && super.isOpenActivity();
  }

  /** The activity closes at its end only for players without the card. */
  override GetCloseTime(): number {
    if (this.IsBuy()) return 0;
    const end = this.GetActContinuedEndTime();
    return this.endTime ? Math.min(end, this.endTime) : end;
  }

  /** Buys the card, or takes what buying it brings. */
  buyOrClaim(): void {
    if (this.IsBuy()) GG.NewActivityModel.SendReward(this.id, 0);
    else if (this.CheckOpen()) GG.RechargeModel.sendRecharge(this.GetRechargeId());
  }

  /** Takes today's reward, or says why there is none; `refusal` is for who has no card. */
  claimDay(refusal: string): void {
    if (!this.IsBuy()) GG.UserTips.InfoTip(refusal);
    else if (this.canGet) GG.NewActivityModel.SendReward(this.id, this.cardDay);
    else GG.UserTips.InfoTip(`请第${StringUtils.numTenToChinese(this.nextDay)}天领取`);
  }
}
