import { MessageDef } from '../../../core/events/MessageDef';
import { ask, openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import type { Sproto } from '../../../net/schema';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { number, type Read, record, reward } from '../../data/readers';

/** For each sum recharged the player gets a try. Its factor multiplies `cardinal`. */
export const rebateRow = record({ value: number, cardinal: reward });
export type RebateRow = Read<typeof rebateRow>;

type Tier = NonNullable<ActivityInfo['countlist']>[number];
/** `id` is what claims it, `record` the factor in hundredths. */
export type RebateResult = Sproto['sc_activity_records_request'];

const green = 0x58bc58;

/** Pays back a part of what was recharged: a wheel draws how much. */
export class ActivityType13Data extends ActivityBaseData<RebateRow> {
  protected override readonly readRow = rebateRow;
  /** Results do not name their activity: they belong to the one that was tried last. */
  private static _tried: ActivityType13Data | undefined;

  /** Yuan that were recharged since it began. */
  moneyCount = 0;
  /** By tier: tries that are left, and those that were used. */
  activityRecords: readonly Tier[] = [];
  /** Results that were not claimed yet, the oldest first. */
  private readonly _results: RebateResult[] = [];
  private _present: (() => void) | undefined;

  override init(): void {
    GG.MessageCenter.addListener(MessageDef.ACTIVITY_RECORDS_RESULT, this._take, this);
  }

  override update({ count, countlist }: ActivityInfo): void {
    this.moneyCount = count || this.moneyCount;
    this.activityRecords = countlist ?? this.activityRecords;
  }

  get numCurCount(): number {
    return this.activityRecords.reduce((sum, { count = 0 }) => sum + count, 0);
  }

  /** The tier of the next try; without one that of the last. */
  get actCurData(): Tier | undefined {
    const tiers = this.activityRecords;
    return tiers.find(({ count }) => count) ?? tiers.findLast(({ rewardcnt }) => rewardcnt) ?? tiers[0];
  }

  get baseConfig(): RebateRow | undefined {
    return this.GetConfig()[(this.actCurData?.index ?? 0) - 1];
  }

  get baseNextConfig(): RebateRow | undefined {
    return this.actCurData && this.GetConfig()[this.actCurData.index ?? 0];
  }

  /** What must be recharged in all for another try; 0 after the last one. */
  get numNextMoney(): number {
    return this.GetConfig().find(({ value }) => value > this.moneyCount)?.value ?? 0;
  }

  /** What is missing, and how many tries it gives. */
  get nextTry(): { money: number; tries: number } {
    const next = this.numNextMoney;
    return { money: Math.max(next - this.moneyCount, 0), tries: next ? 1 : 0 };
  }

  override hasReward(): boolean {
    return this.numCurCount > 0;
  }

  sendGetRecord(): void {
    if (!this.CheckOpen()) return;
    const { index, count } = this.actCurData ?? {};
    if (!count) {
      this._offerRecharge();
      return;
    }
    ActivityType13Data._tried = this;
    GG.NewActivityModel.SendComm(this.id, index);
  }

  sendGetRewards(index: number): void {
    GG.NewActivityModel.SendReward(this.id, index);
  }

  /** The result that is to be shown now. */
  get result(): RebateResult | undefined {
    return this._results[0];
  }

  /** Sets who shows results. While nobody does, they are claimed as soon as they arrive. */
  present(show: (() => void) | undefined): void {
    this._present = show;
    if (!show) while (this.result) this.claimResult();
  }

  claimResult(): void {
    const result = this._results.shift();
    if (result) this.sendGetRewards(result.id ?? 0);
  }

  private _take(result: RebateResult): void {
    if (ActivityType13Data._tried !== this) return;
    this._results.push(result);
    if (this._present) this._present();
    else this.claimResult();
  }

  private _offerRecharge(): void {
    const { money, tries } = this.nextTry;
    const [missing, gained] = [money, tries].map((value) => StringUtils.addColor(value, green));
    ask({
      text: `再充值${missing}元，可获得${gained}次赐福次数，是否前往充值`,
      confirmLabel: '前往充值',
      cancelLabel: '残忍拒绝',
      onConfirm: openRecharge,
      canRefuse: true,
    });
  }
}
