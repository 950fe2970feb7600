/*
 * Deals a set's cards on the popup layer, with the gear's condition below them and a button that
 * closes the view. The cards come as the argument of the opening, from CrazyLuckDrawPanel after a
 * draw and from CrazyLuckDrawResItem for a later look; only the text is taken from the model.
 */
import type { RewardEntry } from '../../../../core/helpers/Util';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { drawnCards } from '../../../../shared/general/DrawnCards';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { night } from '../../../../ui/framework/skinParts';

const CrazyLuckDrawResultSkin = skin(
  'CrazyLuckDrawResultSkin',
  {},
  night(true),
  image({ source: 'ui_fksl_jieguo', horizontalCenter: 0, verticalCenter: -510 }),
  drawnCards('gCard', { horizontalCenter: 0, verticalCenter: -30 }),
  label('labDesc', { horizontalCenter: 0, verticalCenter: 424, wordWrap: false }),
  button('btn', { label: '确 定', width: 260, height: 72, horizontalCenter: 0, verticalCenter: 490 }),
);

/** Turns over the ten cards of a set, and says when they come. */
export class CrazyLuckDrawResultPanel extends skinned(BaseEuiView, CrazyLuckDrawResultSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly showsGains = true;

  /**
   * Without an argument the list is empty, so deal always gets an array.
   */
  override OnOpen(cards: readonly RewardEntry[] = []): void {
    this.AddClick(this.btn, this.CloseSelf);
    // The text is that of the present gear. It fits the cards because the model replaces its whole
    // map of sets with each message and so holds one gear at a time.
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(GG.CrazyLuckDrawModel.GetCurGearDesc1());
    this.gCard.deal(cards);
  }
}
