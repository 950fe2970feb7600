import { GG } from '../../../core/registry/GG';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, list, number, type Read, record, rewards, text } from '../../data/readers';

/** What is sold for money on a day. `Id` is the activity's, `type` the pack's number. */
export const dailyPack = record({
  Id: activityId,
  type: number,
  /** Used where there is no `type`: the number of a gift of the lucky turntable. */
  id: number,
  /** The page, from 1. */
  group: number,
  /** 1 for the bundle of the page's packs. */
  package: number,
  /** How often it can be bought in a day. */
  count: number,
  /** In yuan. */
  recharge: number,
  rechargeid: number,
  reward: rewards,
  /** A free gift, once a day. */
  reward2: rewards,
  /** A badge beside the bundle; a picture. */
  lable: text,
  packname: text,
});
export type DailyPack = Read<typeof dailyPack>;
type Counter = NonNullable<ActivityInfo['countlist']>[number];

/** The first purchase of the day on a page decides what else can be bought there. */
export enum BuyState {
  All,
  OnlyBundle,
  OnlySingles,
}

const isWaiting = ({ count = 0, rewardcnt }: Counter): boolean => rewardcnt !== undefined && count > rewardcnt;

const isTurntableGiftWaiting = ({ type, id }: DailyPack): boolean =>
  !type && id > 0 && GG.LuckturntableModel.isCanGetReward(id);

/** Packs for money that change every day, and a gift. They are paid first, and taken then. */
export class ActivityType62Data extends ActivityBaseData<readonly DailyPack[]> {
  protected override readonly readRow = list(dailyPack);
  /** By pack: how often it was paid today, and how often it was taken. */
  daydata: readonly Counter[] = [];
  /** Whether today's gift waits. */
  isReceive = false;
  /** The activity's day, from 1. */
  actDay = 1;

  override update({ countlist = [], status, today = 0 }: ActivityInfo): void {
    this.daydata = countlist;
    this.isReceive = status === 0;
    this.actDay = Math.max(1, today);
  }

  /** After the last day of the table it begins anew. */
  rowsOf(day = this.actDay): readonly DailyPack[] {
    const days = this.GetConfig();
    return days[(day - 1) % days.length] ?? [];
  }

  canGet(type: number): boolean {
    const own = this._counterOf(type);
    return own !== undefined && isWaiting(own);
  }

  hasGetTimes(type: number): number {
    return this._counterOf(type)?.rewardcnt ?? 0;
  }

  hasCanGetTimes(type: number): number {
    return this._counterOf(type)?.count ?? 0;
  }

  isSoldOut({ type, count }: DailyPack): boolean {
    return this.hasGetTimes(type) >= count;
  }

  GetFreeRewards(): DailyPack['reward2'] {
    return this.rowsOf()[0]?.reward2 ?? [];
  }

  /** Pages count from 0 here. */
  GetCanBuyState(page: number): BuyState {
    const first = this.rowsOf().find(({ group, type }) => group === page + 1 && this.hasCanGetTimes(type) > 0);
    if (!first) return BuyState.All;
    return first.package === 1 ? BuyState.OnlyBundle : BuyState.OnlySingles;
  }

  /** The bundle of a page and its single packs exclude each other; gifts are free. */
  isLocked(row: DailyPack, page = 0): boolean {
    if (!row.type) return false;
    const excluding = row.package === 1 ? BuyState.OnlySingles : BuyState.OnlyBundle;
    return this.GetCanBuyState(page) === excluding && !this.canGet(row.type);
  }

  override hasReward(): boolean {
    const hasGift = this.isReceive && this.GetFreeRewards().length > 0;
    return hasGift || this.daydata.some(isWaiting) || this.rowsOf().some(isTurntableGiftWaiting);
  }

  /** Takes what was paid, or pays. */
  take({ type, rechargeid }: DailyPack): void {
    if (!this.CheckOpen()) return;
    if (this.canGet(type)) GG.NewActivityModel.SendReward(this.id, type);
    else GG.RechargeModel.sendRecharge(rechargeid);
  }

  takeFree(): void {
    if (this.CheckOpen() && this.isReceive) GG.NewActivityModel.SendReward(this.id, 0);
  }

  private _counterOf(type: number): Counter | undefined {
    return this.daydata.find(({ index }) => index === type);
  }
}
