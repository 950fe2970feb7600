/*
 * Fills a row of the season's reward track and handles taps on its two rewards. The model's level
 * and its records of taken rewards are turned into one state for the free reward and one for the
 * buyers' reward.
 */
import { GG } from '../../../core/registry/GG';
import type { PassLevelRow } from '../tables';
import { TrackRow } from './TrackRow';
import { PassRewardState } from './ZLRewwardItem';

/** What a level of the season's pass gives. */
export class ZLRewShowItem extends TrackRow {
  protected override dataChanged(): void {
    const { level, reward, highreward }: PassLevelRow = this.data;
    const { free, buyers } = this.GetItemData();
    this.lbLevel.text = level;
    this.showRewards(this.free, reward, free);
    this.showRewards(this.buyers, highreward, buyers);
  }

  GetItemData(): { free: PassRewardState; buyers: PassRewardState } {
    const { ZhanLingModel: model } = GG;
    const { level } = this.data;
    const { Ahead, Claimable, Taken, Covered } = PassRewardState;
    // With the pass at level 12, the row of level 10 is Claimable and that of level 13 is Ahead.
    const reached = model.zhanLingLv >= level ? Claimable : Ahead;
    return {
      free: model.CheckNormRewIsGet(level) ? Taken : reached,
      buyers: !model.unlockType ? Covered : model.CheckHighRewIsGet(level) ? Taken : reached,
    };
  }

  protected override claimFree(): void {
    // takeLevelRewards is given no level, so this check is what ties the tap to the row.
    if (GG.ZhanLingModel.CheckNormRewCanGet(this.data.level)) GG.ZhanLingModel.takeLevelRewards();
  }

  protected override claimForBuyers(): void {
    if (GG.ZhanLingModel.CheckHighRewCanGet(this.data.level)) GG.ZhanLingModel.takeLevelRewards();
  }
}
