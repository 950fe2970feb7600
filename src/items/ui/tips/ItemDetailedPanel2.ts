/*
 * Describes an item that belongs to an unlockable system, with a preview, the bonus it brings and
 * the power gained by activating it. OnResume looks up the item and leaves the panel unfilled if
 * the id is unknown; _describe then fills all parts in one pass. On closing, the preview is
 * cleared and the ItemDetailedWin that opened the panel is closed too.
 */
import type { ItemConfig } from '../../../config/records';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import {
  descriptionOf,
  getWays,
  itemDescription,
  itemHead,
  showQuality,
  tipWidth,
} from '../../../shared/items/itemParts';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { setGetWay } from '../../../ui/tips/getWays';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { activationPower, systemOf } from '../../unlocks';
import { unlockPreview } from '../UnlockPreview';
import type { TipArgs } from './ItemDetailedWin';

const ItemTipsSkin2 = popupSkin(
  'ItemTipsSkin2',
  { width: tipWidth + 64, gap: 18 },
  unlockPreview('preview'),
  itemHead,
  label('lbBonus', { width: tipWidth, lineSpacing: 6 }),
  itemDescription,
  getWays,
);

/** Describes an item that unlocks something, with a picture of that. */
export class ItemDetailedPanel2 extends skinned(PopupView, ItemTipsSkin2) {
  override readonly resumes = true;

  override OnResume(args?: TipArgs): void {
    super.OnResume();
    const [, itemId = 0, count] = args ?? [];
    const item = GG.GetItem(itemId);
    // A count of 0 is shown as 1, just like a missing one.
    if (item) this._describe(item, count || 1);
  }

  override OnClose(): void {
    this.preview.clear();
    GG.ViewManager.close('ItemDetailedWin');
  }

  private _describe(item: ItemConfig, count: number): void {
    const { id, name = '', quality, desc = '', relationsys, relationid } = item;
    const power = activationPower(item);
    // A power of 0 adds nothing. A power of 1200 adds a new line with 1200 in colour at the end of
    // the description.
    const gain = power ? `\n激活战力：${StringUtils.addColor(String(power), 0x66d266)}` : '';
    // Undefined when relationsys matches no system, and the bonus label is then hidden.
    const bonus = systemOf(relationsys)?.skins().bonusText(relationid, 1);
    this.commonDialog.title = name;
    showQuality(this.commonDialog, quality);
    this.preview.show(item);
    this.icon.setDataByConfig(item);
    this.lbCount.text = `数量：${count}`;
    this.lbLevel.text = '等级：1';
    UIHelper.SetVisible(this.lbTime, false);
    UIHelper.SetVisible(this.lbBonus, Boolean(bonus));
    this.lbBonus.textFlow = descriptionOf(bonus);
    // The coloured line is joined on before descriptionOf runs, so text and gain are converted
    // together.
    this.lbDesc.textFlow = descriptionOf(desc + gain);
    setGetWay(id, this.wayList, true);
  }
}
