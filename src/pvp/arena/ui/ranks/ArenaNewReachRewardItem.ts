/*
 * Draws one place goal and claims its reward. The row's state decides everything about the button:
 * Waiting can be claimed, Ahead is grey and Taken gives way to the mark imgAreadly.
 */
import type { ConfigTables } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { RewardState } from '../../../../shared/dungeons/RewardRow';
import { PlaceRewardRow } from '../../../../shared/ranks/ArenaNewDayRewardItem';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { Goal } from '../../goals';

type PlaceGoal = Goal<NonNullable<ConfigTables['ArenaRankTargetConfig'][string]>>;

/** A place that is rewarded once, whenever the player reaches it. */
export class ArenaNewReachRewardItem extends PlaceRewardRow {
  protected override addEvents(): void {
    this.AddClick(this.btnGet, () => {
      // State is read at the tap, so the handler uses the row's current data. A grey button may
      // still be tapped, but sends nothing.
      const { state, config }: PlaceGoal = this.data;
      if (state === RewardState.Waiting) GG.Arena.sendAreanReachReward(config.id);
    });
  }

  protected override dataChanged(): void {
    const { state, config }: PlaceGoal = this.data;
    // showPlace takes an index from 0, so id 1 becomes 0.
    this.showPlace(config.id - 1, String(config.rank), config.rankReward);
    this.btnGet.visible = state !== RewardState.Taken;
    this.imgAreadly.visible = state === RewardState.Taken;
    UIHelper.SetGrayFilter(this.btnGet, state === RewardState.Ahead);
  }
}
