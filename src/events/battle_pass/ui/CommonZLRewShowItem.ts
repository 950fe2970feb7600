/*
 * Shows one floor of a tower pass and claims its rewards. GetItemData works out the state of both
 * sides from the model at each call, so drawing and tapping follow the same rules and nothing is
 * stored in the row.
 */
import { GG } from '../../../core/registry/GG';
import { hasBuyersReward, hasFreeReward } from '../passRules';
import type { TowerPassEntry } from '../ZhanLingModel';
import { TrackRow } from './TrackRow';
import { PassRewardState } from './ZLRewwardItem';

/** What a floor of the tower gives. */
export class CommonZLRewShowItem extends TrackRow {
  protected override dataChanged(): void {
    const { cfg }: TowerPassEntry = this.data;
    const { free, buyers } = this.GetItemData();
    this.lbLevel.text = cfg.floor;
    this.showRewards(this.free, cfg.reward, free);
    this.showRewards(this.buyers, cfg.highreward, buyers);
  }

  GetItemData(): { free: PassRewardState; buyers: PassRewardState } {
    const { type, cfg }: TowerPassEntry = this.data;
    const { Ahead, Claimable, Taken, Locked } = PassRewardState;
    const entry = GG.ZhanLingModel._GetCommonOrderTaskData(type, cfg.id);
    // Without an entry from the model both sides are Ahead, even for a player who has not bought
    // the pass.
    if (!entry) return { free: Ahead, buyers: Ahead };
    const reached = GG.ZhanLingModel._GetCommonZLLevel(type) >= cfg.floor ? Claimable : Ahead;
    const isBuyer = GG.ZhanLingModel.CheckIsAdvancedOrderByType(type);
    // The purchase is checked before the taken bit, so a non-buyer sees Locked whatever the status
    // says. For a buyer on a reached floor, status 1 gives Taken and Claimable.
    return {
      free: hasFreeReward(entry.status) ? Taken : reached,
      buyers: !isBuyer ? Locked : hasBuyersReward(entry.status) ? Taken : reached,
    };
  }

  protected override claimFree(): void {
    if (this.GetItemData().free === PassRewardState.Claimable) this._claim();
  }

  protected override claimForBuyers(): void {
    if (this.GetItemData().buyers === PassRewardState.Claimable) this._claim();
  }

  /**
   * Both sides send the same request, which names the pass but not the floor or the side that was
   * tapped.
   */
  private _claim(): void {
    GG.ZhanLingModel.SendCommonGetReward(this.data.type, 0, 0);
  }
}
