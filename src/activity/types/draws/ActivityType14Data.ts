import { Checker, type Cost } from '../../../core/checks/Checker';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, list, number, type Read, record, rewards } from '../../data/readers';
import { priceOf } from './prices';

export const slotRow = record({
  Id: activityId,
  /** From 1; the first one holds the final prize. */
  idx: number,
  /** The rewards to choose from. */
  item: rewards,
  /** 1 where another one may be chosen later. */
  choice: number,

  // The following fields are set in the first row only, for the whole activity.
  /** Draws that cost nothing. */
  cd: number,
  /** After so many draws the next one brings the final prize. */
  drawcount: number,
  drawcost: rewards,
  money: rewards,
  tenmoney: rewards,
  /** The general who stands for each final prize. */
  rewardshow: list(number),
});
export type SlotRow = Read<typeof slotRow>;

export interface Slot {
  cfg: SlotRow;
  /** Which reward was chosen, from 1. */
  index: number;
  item: Cost | undefined;
}

/** A draw whose rewards are all of the player's choice. */
export class ActivityType14Data extends ActivityBaseData<SlotRow> {
  protected override readonly readRow = slotRow;
  curCount = 0;
  freeCount = 0;
  /** By slot: the number of the reward, 0 for none. */
  showDatas: readonly number[] = [];

  override update({ count = 0, data = [], time = 0 }: ActivityInfo): void {
    this.curCount = count;
    this.showDatas = data;
    this.freeCount = time;
  }

  get rules(): SlotRow | undefined {
    return this.GetConfig()[0];
  }

  /** Until the server has sent the slots, they count as filled. */
  get isFilled(): boolean {
    return !this.showDatas.includes(0);
  }

  GetSurplusFreeCount(): number {
    return Math.max((this.rules?.cd ?? 0) - this.freeCount, 0);
  }

  GetShowItems(): Slot[] {
    return this.GetConfig().map((cfg) => {
      const index = this.showDatas[cfg.idx - 1] ?? 0;
      return { cfg, index, item: cfg.item[index - 1] };
    });
  }

  override hasReward(): boolean {
    return this.GetSurplusFreeCount() > 0 || Checker.Datas(this.rules?.drawcost, false);
  }

  GetPrice(draws: number): readonly Cost[] {
    const { drawcost: [first] = [], money = [], tenmoney = [] } = this.rules ?? {};
    return priceOf(draws, { material: first?.id ? { ...first, count: 1 } : undefined, money, tenmoney });
  }
}
