/*
 * A popup that shows one sword with its name, its activation attributes and the power score of
 * those attributes. The skin declares the named parts, and OnOpen fills them from the model in a
 * single pass. The sword is known only by the id given at opening, and a tap closes the popup
 * again.
 */
import { ItemConfig } from '../../../config/ItemConfig';
import { GG } from '../../../core/registry/GG';
import type { Component } from '../../../engine/ui/Component';
import { column, group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { night } from '../../../ui/framework/skinParts';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const middle = { horizontalCenter: 0, verticalCenter: 0 } as const;
const DunShuActShowSkin = skin(
  'DunShuActShowSkin',
  {},
  night(),
  column(
    { ...middle, gap: 18, align: 'center' },
    image({ source: 'ui_jh_jhcg' }),
    group(
      { width: 560, height: 400 },
      loopingEffect('light', { ...middle, scaleX: 2, scaleY: 2, anchorOffsetX: 39, anchorOffsetY: 39 }),
      loopingEffect('sword', middle),
    ),
    label('lbName', { look: 'title', size: 36 }),
    column('attributes', { gap: 4 }),
    powerLabel('powerLabel'),
    label({ text: '点击任意处关闭', look: 'note' }),
  ),
);

/** Celebrates a holy sword that the player has won. */
export class DunShuActShowPanel extends skinned(BaseEuiView, DunShuActShowSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(id = 0): void {
    this.closeOnTap();
    // An id without a sword still opens the popup: both lookups fall back, which leaves the name
    // undefined, the quality 0 and the attribute list empty.
    const sword = GG.DunshuModel.GetInfo(id);
    const { name, quality = 0, pic } = sword?.GetConfig() ?? {};
    const attributes = sword?.GetActAttr() ?? [];
    this.light.show('eff_ui_wujiangtupo');
    this.sword.show(pic);
    this.lbName.text = name;
    ItemBase.SetColor(this.lbName, quality);
    this.powerLabel.text = ItemConfig.CalcAttrScoreValue(attributes);
    UIHelper.SetGroupAttrs(this.attributes, attributes);
    // This has to follow SetGroupAttrs, because the effect is played on each line that the group
    // holds by then.
    for (const line of this.attributes.children) UIHelper.PlayEff(line as Component, 'eff_ui_huodetis11');
  }
}
