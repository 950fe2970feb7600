import { StageUtils } from '../../core/display/StageUtils';
import { MessageDef } from '../../core/events/MessageDef';
import { column, group } from '../../engine/ui/Group';
import { image } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { TagType } from '../../redpoint/constants/TagType';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { whole } from '../../ui/framework/skinParts';
import { type IconRow, iconHost } from './iconHost';
import { giftBagIcons } from './rules/giftBags';

const BagMenuPanelSkin = skin(
  'BagMenuPanelSkin',
  { touchEnabled: false, touchThrough: true },
  group(
    'menu',
    {},
    image({ source: pictures.panel, ...whole }),
    column('g', { gap: 10, paddingLeft: 14, paddingRight: 14, paddingTop: 18, paddingBottom: 14 }),
  ),
);

const entries: readonly IconRow[] = [
  { cls: giftBagIcons.PetBagIconRule, icon: 'ui_A_wjzl', tag: TagType.PetBag },
  { cls: giftBagIcons.PetUpLvBagIconRule, icon: 'ui_zjm_wjzs_wjzs', tag: TagType.PetUpLvBag },
  { cls: giftBagIcons.ConditionGiftRule, icon: 'ui_zjm_thzl_thzl', tag: TagType.ConditionGift },
];

/** Distance from the menu's upper edge to the point for which it was opened. */
const anchorY = 210;

/** The ways to the packs of gifts that are on offer, beside the button that opens it. */
export class BagMenuPanel extends iconHost(skinned(BaseEuiView, BagMenuPanelSkin)) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  protected override initUI(): void {
    this._addRuleToGroup(this.g, entries);
  }

  /** A point on the stage. */
  override OnOpen(point = { x: 0, y: 0 }): void {
    this.openIcons();
    this.updateRules();
    this.observe(MessageDef.RULE_ICON_CHANGED, this._closeEmpty);
    this._place(point);
  }

  private _closeEmpty(): void {
    if (![...this.ruleList.values()].some(({ IconShow }) => IconShow)) this.CloseSelf();
  }

  /** At the left of the point, but never beyond the screen. */
  private _place(point: { x: number; y: number }): void {
    this.validateNow();
    const { x, y } = this.globalToLocal(point.x, point.y);
    const stage = StageUtils.ins();
    const { width, height } = this.menu;
    this.menu.x = Math.max(0, Math.min(x, stage.getWidth()) - width);
    this.menu.y = Math.max(0, Math.min(y - anchorY, stage.getHeight() - height));
  }
}
