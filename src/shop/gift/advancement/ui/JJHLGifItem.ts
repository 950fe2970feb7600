/*
 * Turns a stage gift into the look of a common activity row, and its button into a claim. The
 * panel hands over the config row, whether its stage is reached and its claim state; the base
 * class draws what `describe` returns.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { takenState } from '../AdvancedGiftModel';
import type { AscendRewardRow } from '../tables';

/** A gift as the window shows it. */
export interface StageGift {
  config: AscendRewardRow;
  /** The stage is reached. */
  isRed: boolean;
  /**
   * The claim state from the model; the panel sorts any value but 0 to the end.
   */
  reward: number;
}

const JJHLGifItemSkin = activityRowSkin('JJHLGifItemSkin');

/** A gift for a stage. */
export class JJHLGifItem extends skinned(ActivityRow<StageGift>, JJHLGifItemSkin) {
  protected override describe({ config, isRed, reward }: StageGift): RowLook {
    // This holds just for a gift not yet taken: `takenState` wins below, whatever the stage.
    const state = isRed ? RowState.Claimable : RowState.Open;
    return {
      state: reward === takenState ? RowState.Claimed : state,
      text: config.StageText,
      rewards: config.reward,
      action: '领取',
      act: () => GG.AdvancedGiftModel.SendGift(config.type, config.id),
    };
  }

  protected override show(look: RowLook): void {
    super.show(look);
    // The flag is false just for a gift that is neither taken nor reached.
    UIHelper.setGray(this.btnAct, look.state !== RowState.Open);
  }
}
