/*
 * Shows the name and description of the effect that was tapped, followed by a coloured note on the
 * stars it needs if it is still masked.
 */
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column, group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade, whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import type { ShownStarEffect } from './GeneralBingFuSkillItem';

const GeneralBingFuSkillItemTips = skin(
  'GeneralBingFuSkillItemTips',
  {},
  shade(0.01, true),
  group(
    { horizontalCenter: 0, verticalCenter: 0 },
    image({ source: 'ui_dialog_bg', ...whole }),
    column(
      { left: 32, right: 32, top: 26, bottom: 26, gap: 14 },
      label('labName', { look: 'heading' }),
      label('labDesc', { width: 420, lineSpacing: 8 }),
    ),
  ),
);

/** Explains what a skill gains by the stars of its generals. */
export class GeneralBingFuSkillItemTipsWin extends skinned(BaseEuiView, GeneralBingFuSkillItemTips) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  /**
   * Takes the same argument as OnOpen and is true only if that holds an effect.
   */
  static openCheck = (shown?: ShownStarEffect): boolean => shown?.data !== undefined;

  override OnOpen(shown?: ShownStarEffect): void {
    // Comes before the guard, so that a window opened without an effect can be closed by a tap,
    // too.
    this.closeOnTap();
    if (!shown) return;
    const { data, isMask } = shown;
    // A masked effect with lv 6 gets " (6星解锁)" after its description. toString(16) writes the
    // colour as the hex digits that the markup puts after 0x.
    const need = isMask ? `|C:0x${Color.RedColor.toString(16)}&T: (${data.lv}星解锁)|` : '';
    this.labName.text = data.name;
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(data.desc + need);
  }
}
