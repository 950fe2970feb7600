import type { ItemConfig } from '../../../config/records';
import { GG } from '../../../core/registry/GG';
import { type Button, button } from '../../../engine/ui/Button';
import type { Label } from '../../../engine/ui/Label';
import { descriptionOf, showLevel, showQuality } from '../../../shared/items/itemParts';
import { PopupView } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { mostUses, startUse, useLabel } from '../../itemUse';
import type { ChooseCount } from './ChooseCount';

export const useButton = button('btnUse', { minWidth: 220 });

/** Asks how many of an item of the bag are to be used, and uses them. Its skin has the parts that are named here. */
export class UseDialog extends PopupView {
  declare readonly icon: ItemBase;
  declare readonly lbName: Label;
  declare readonly lbCount: Label;
  declare readonly lbLevel: Label;
  declare readonly lbDesc: Label;
  declare readonly choice: ChooseCount;
  declare readonly btnUse: Button;
  /** Absent when the bag has none of it. */
  protected item: ItemConfig | undefined;

  override OnOpen(_store?: number, itemId = 0): void {
    super.OnOpen();
    this.AddClick(this.btnUse, this._use);
    this.item = GG.UserBag.getItem(itemId)?.itemConfig;
    if (this.item) this.describe(this.item);
    this.follow(this._showCount);
  }

  protected describe(item: ItemConfig): void {
    const { name, quality, level, desc } = item;
    showQuality(this.commonDialog, quality);
    this.icon.setDataByConfig(item);
    this.lbName.text = name;
    ItemBase.SetColor(this.lbName, quality);
    showLevel(this.lbLevel, level);
    this.lbDesc.textFlow = descriptionOf(desc);
  }

  private _showCount(): void {
    const { item } = this;
    this.choice.setMost(item ? mostUses(item) : 0);
    if (!item) return;
    this.lbCount.text = `数量：${GG.UserBag.GetCount(item.id)}`;
    this.btnUse.label = useLabel(item);
  }

  /** Closes first, since the use may open other windows. */
  private _use(): void {
    const { item, choice } = this;
    if (item && startUse(item, choice.count)) this.CloseSelf();
  }
}
