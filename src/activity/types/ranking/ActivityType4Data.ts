import type { RewardEntry } from '../../../core/helpers/Util';
import { StringUtils } from '../../../core/text/StringUtils';
import { type Ranked, RankedActivityData } from '../../data/RankedActivityData';
import { activityId, list, maybe, number, type Read, record, rewards, text } from '../../data/readers';

/** `id` is the activity's. The first row also says how the ranking is shown. */
export const bandRow = record({
  id: activityId,
  index: number,
  /** The first place and the last one. */
  scope: list(number),
  reward: rewards,
  text,
  param: maybe(record({ hideNumber: number, rankText: text, cross: number, jumpId: number })),
});
export type BandRow = Read<typeof bandRow>;

/** A race whose best places are rewarded at its end. All that changes comes with the ranking. */
export class ActivityType4Data extends RankedActivityData<BandRow> {
  protected override readonly readRow = bandRow;

  GetRankData(place: number): Ranked | undefined {
    return this.GetRankDatas().find(({ rank }) => rank === place);
  }

  GetDesc(): string {
    return this.GetConfig()[0]?.text ?? '';
  }

  IsHideNumber(): boolean {
    return this._look?.hideNumber === 1;
  }

  /** What the players are ranked by. */
  GetRankText(): string {
    return this._look?.rankText ?? '';
  }

  IsCrossServer(): boolean {
    return this._look?.cross === 1;
  }

  GetGiftJumpId(): number {
    return this._look?.jumpId ?? 0;
  }

  GetNameByRankText(ranked: Ranked | undefined): string {
    if (!ranked) return '暂无数据';
    const { name = '', serverid = 0 } = ranked;
    return this.IsCrossServer() ? StringUtils.setName(name, serverid) : name;
  }

  GetMyReward(): readonly RewardEntry[] {
    const [place] = this.GetMyRankAndValue();
    return this.GetConfig().find(({ scope: [first = 0, last = 0] }) => first <= place && place <= last)?.reward ?? [];
  }

  private get _look(): BandRow['param'] {
    return this.GetConfig()[0]?.param;
  }
}
