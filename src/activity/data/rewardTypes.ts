import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { ActivityBaseData, type ActivityRewardRow } from './ActivityBaseData';

type Info = Sproto['activity_one_info'];

/** Packs that are bought first, and pay back when the player has come far enough. */
export class ActivityType1Data extends ActivityBaseData {
  protected rewardGot: readonly boolean[] = [];

  override update({ checklist = [] }: Info): void {
    this.rewardGot = checklist;
  }

  /** Whether a pack is left that has not paid back. */
  IsShowIcon(): boolean {
    return this.isOpenActivity() && this.GetConfig().some((_pack, at) => !this.rewardGot[at]);
  }
}

/** A gift that is bought once, and whose parts come with tasks. */
export class ActivityType3Data extends ActivityBaseData {
  buyStatus = 0;
  gainList: readonly boolean[] = [];
  protected taskcond: NonNullable<Info['taskcond']> = [];

  override update({ status = 0, checklist = [], taskcond = [] }: Info): void {
    this.buyStatus = status;
    this.gainList = checklist;
    this.taskcond = taskcond;
  }

  GetTaskValue(index: number): number {
    return this.taskcond[index - 1]?.value ?? 0;
  }

  override allGet(): boolean {
    return this.GetConfig().every(({ index }) => this.gainList[index - 1]);
  }

  override hasReward(): boolean {
    const isDue = ({ index, condition }: ActivityRewardRow) =>
      !this.gainList[index - 1] && this.GetTaskValue(index) >= (condition?.value ?? 0);
    return this.buyStatus !== 0 && this.GetConfig().some(isDue);
  }
}

/** A race whose best places are rewarded at its end. */
export class ActivityType4Data extends ActivityBaseData {
  /** The player's place, 0 for none, and what he is ranked by. */
  GetMyRankAndValue(): [rank: number, value: number] {
    const { selfRank = 0, value = [] } = GG.NewActivityModel.mAllRankDataMap.get(this.id) ?? {};
    return [selfRank, value[0] ?? 0];
  }
}

/** Makes something else easier for a while. */
export class ActivityType8Data extends ActivityBaseData {
  /** Whether it is the recruiting of generals. */
  IsLotteryUp(): boolean {
    return this.GetConfig()[0]?.type === 1;
  }

  /** Whether books can be tried out in the tower. */
  IsDunshuAct(): boolean {
    return this.GetConfig()[0]?.type === 2;
  }
}

/** Gifts that come one after the other, one a day. */
export class ActivityType19Data extends ActivityBaseData {
  override update({ data = [] }: Info): void {
    this.record = data;
  }

  /** The gift whose turn it is; the last one stays. */
  GetCurConfig(): ActivityRewardRow | undefined {
    const rows = this.GetConfig();
    return rows.find((_row, at) => !this.GetRecordByIndex(at + 1)) ?? rows.at(-1);
  }
}

/** Targets, each with a reward. */
export class ActivityType74Data extends ActivityBaseData {
  protected records: NonNullable<Info['taskcond']> = [];
  protected rewardGot: readonly boolean[] = [];

  override update({ taskcond = [], checklist = [] }: Info): void {
    this.records = taskcond;
    this.rewardGot = checklist;
  }

  isGetReward(target: number): boolean {
    return this.rewardGot[target - 1] ?? false;
  }

  GetCurValue(target: number): number {
    return this.records[target - 1]?.value ?? 0;
  }

  override GetRecordByIndex(target: number): boolean {
    return this.GetCurValue(target) >= (this.GetConfig()[target - 1]?.condition?.value ?? 0);
  }

  override allGet(): boolean {
    return this.GetConfig().every((_row, at) => this.rewardGot[at]);
  }

  override hasReward(): boolean {
    return this.GetConfig().some((_row, at) => !this.rewardGot[at] && this.GetRecordByIndex(at + 1));
  }
}
