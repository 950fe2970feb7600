import { Checker, type Cost } from '../../../core/checks/Checker';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { list, maybe, number, pair, type Read, record, reward, rewards, text } from '../../data/readers';
import { priceOf } from './prices';

export const wishRules = record({
  /** Draws that cost nothing. */
  cd: number,
  /** So many draws earn the surprise prize. */
  drawcount: number,
  /** What a draw takes, and the amount that lights the red dot. */
  drawcost: maybe(reward),
  money: reward,
  tenmoney: reward,
  rewardshow: rewards,
  heroshow1: maybe(reward),
  heroshow2: maybe(reward),
  text,
  jumpId: number,
  /** The prizes to choose from. */
  extrareward: rewards,
  specialreward: rewards,
  /** Items with their rates, and the rate of the chosen prize as a part of 1. */
  chanceitem: list(pair(number, text)),
  specialrewardrate: number,
});
export type WishRules = Read<typeof wishRules>;

/** The prizes that the player chooses. */
export enum ACT_7_TYPE {
  /** For a number of draws. */
  EXTRA_REWARD = 1,
  /** Among those that can be drawn. */
  BIG_AWARD = 2,
}

/** Two decimals at most. */
const percent = (part: number) => `${Math.round(part * 10_000) / 100}%`;

/** A draw with two prizes of the player's choice. */
export class ActivityType7Data extends ActivityBaseData<WishRules> {
  protected override readonly readRow = wishRules;
  curCount = 0;
  freeCount = 0;
  /** Items; 0 for none. */
  curBigAwardId = 0;
  curExtraRewardId = 0;

  protected override readTable(table: unknown): readonly WishRules[] {
    return table ? [wishRules(table)] : [];
  }

  get rules(): WishRules | undefined {
    return this.GetConfig()[0];
  }

  override update({ count = 0, today = 0, level = 0, exp = 0 }: ActivityInfo): void {
    this.curCount = count;
    this.curBigAwardId = today;
    this.freeCount = level;
    this.curExtraRewardId = exp;
  }

  GetSurplusFreeCount(): number {
    return Math.max((this.rules?.cd ?? 0) - this.freeCount, 0);
  }

  IsCanGetExtraReward(): boolean {
    return this.curCount >= (this.rules?.drawcount ?? Infinity);
  }

  override hasReward(): boolean {
    return this.GetSurplusFreeCount() > 0 || Checker.Data(this.rules?.drawcost, false);
  }

  chosen(kind: ACT_7_TYPE): number {
    return kind === ACT_7_TYPE.EXTRA_REWARD ? this.curExtraRewardId : this.curBigAwardId;
  }

  choices(kind: ACT_7_TYPE): readonly Cost[] {
    return (kind === ACT_7_TYPE.EXTRA_REWARD ? this.rules?.extrareward : this.rules?.specialreward) ?? [];
  }

  GetShowPrice(draws: number): Cost | undefined {
    const { rules } = this;
    if (!rules) return undefined;
    const { drawcost, money, tenmoney } = rules;
    const material = drawcost && { ...drawcost, count: 1 };
    return priceOf(draws, { material, money: [money], tenmoney: [tenmoney] })[0];
  }

  GetChances(): (readonly [item: number, rate: string])[] {
    const { chanceitem = [], specialrewardrate = 0 } = this.rules ?? {};
    const own = this.curBigAwardId ? [[this.curBigAwardId, percent(specialrewardrate)] as const] : [];
    return [...own, ...chanceitem];
  }
}
