import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import type { RankBand } from '../../../shared/ranks/rankBands';
import type { ActivityInfo } from '../../data/ActivityBaseData';
import { RankedActivityData } from '../../data/RankedActivityData';
import { activityId, list, maybe, number, type Read, record, rewards, text } from '../../data/readers';

/** The first row tells of the boss. Any row can be a target, or what some places are worth, or both. */
export const bossRow = record({
  /** The activity's. */
  Id: activityId,
  /** The row's number, by which a target is claimed. */
  type: number,
  showitem: rewards,
  bossid: number,
  /** Challenges a day. */
  count: number,
  /** So many challenges in all are the target. */
  mark: maybe(number),
  markTask: text,
  markReward: maybe(rewards),
  /** The first place and the last one. */
  rank: maybe(list(number)),
  rankReward: maybe(rewards),
});
export type BossRow = Read<typeof bossRow>;

export const isReached = ({ mark = 0 }: BossRow, challenges: number): boolean => challenges >= mark;

/** A boss who is fought some times a day, for the damage. */
export class ActivityType82Data extends RankedActivityData<BossRow> {
  protected override readonly readRow = bossRow;
  totalChallengeNum = 0;
  todayChallengeNum = 0;
  /** Targets whose reward was taken. */
  targetAwards: readonly number[] = [];

  override update({ count = 0, status = 0, data = [] }: ActivityInfo): void {
    this.totalChallengeNum = count;
    this.todayChallengeNum = status;
    this.targetAwards = data;
  }

  GetChallengceMaxNum(): number {
    return this.GetConfig()[0]?.count ?? 0;
  }

  /** Challenges that are left today. */
  GetChallengeNum(): number {
    return Math.max(0, this.GetChallengceMaxNum() - this.todayChallengeNum);
  }

  GetShowItems(): BossRow['showitem'] {
    return this.GetConfig()[0]?.showitem ?? [];
  }

  /** His figure, 0 for none. */
  GetBossId(): number {
    const [first] = this.GetConfig();
    return Number((first && MonsterDataManager.ins().GetMonInfo(first.bossid)?.actionid) || 0);
  }

  GetTargetCfgs(): BossRow[] {
    return this.GetConfig().filter(({ mark, markReward }) => mark !== undefined && markReward);
  }

  GetRankRewardCfgs(): (RankBand & { no: number })[] {
    return this.GetConfig().flatMap(({ type, rank, rankReward }) => {
      const [rankBegin = 0, rankEnd = rankBegin] = rank ?? [];
      return rank && rankReward ? [{ no: type, rankBegin, rankEnd, rankReward }] : [];
    });
  }

  hasTargetReward(): boolean {
    return this.GetTargetCfgs().some(
      (row) => !this.targetAwards.includes(row.type) && isReached(row, this.totalChallengeNum),
    );
  }

  override hasReward(): boolean {
    return this.GetChallengeNum() > 0 || this.hasTargetReward();
  }
}
