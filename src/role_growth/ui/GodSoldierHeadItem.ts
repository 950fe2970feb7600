import { GG } from '../../core/registry/GG';
import { label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { GodSoldierHeadData } from '../../general_growth/shared/GodSoldierHeadData';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import { ICON_SIZE, itemIcon } from '../../ui/widgets/item/ItemIcon';

const GodSoldierHeadItemSkin = skin(
  'GodSoldierHeadItemSkin',
  { minWidth: 130 },
  itemIcon('itemIcon', { horizontalCenter: 0, top: 0 }),
  label('nameTxt', { horizontalCenter: 0, top: ICON_SIZE + 6, maxWidth: 150, textAlign: 'center' }),
);

/** The head of a growth system's stage or skin, with its name. */
export class GodSoldierHeadItem extends skinned(ItemRenderer, GodSoldierHeadItemSkin) {
  setRideInfo(picture: string, quality = 0, name = ''): void {
    this.itemIcon.SetQuality(quality);
    this.itemIcon.setItemImg(picture);
    this._showName(name, quality);
  }

  /** An item, perhaps under another name. */
  setItemIcon(itemId: number, name?: string): void {
    const item = GG.GetItem(itemId);
    if (!item) return;
    this.itemIcon.setData(item);
    this._showName(name ?? item.name ?? '', item.quality);
  }

  /** What is given for a general, by its own picture or another. */
  setPropInfo({ id, name = '' }: { id: number; name?: string }, icon = ''): void {
    const item = GG.GetItem(id);
    if (!item) return;
    const head = new GodSoldierHeadData();
    head.update(item, true, icon, false, true);
    this.itemIcon.setData(head);
    this._showName(name, item.quality);
  }

  private _showName(name: string, quality: number): void {
    this.nameTxt.text = name;
    ItemBase.SetColor(this.nameTxt, quality);
  }
}

export const godSoldierHeadItem = part(GodSoldierHeadItem);
