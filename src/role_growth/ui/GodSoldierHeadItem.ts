/*
 * Draws an item icon with a name in the colour of its quality. Callers either give a picture and
 * quality directly or an item id, which is looked up first; each way ends in _showName. As a list
 * renderer it fills itself from its data, but only for entries marked as special skills.
 */
import { GG } from '../../core/registry/GG';
import { label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { GodSoldierHeadData } from '../../general_growth/shared/GodSoldierHeadData';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { redPoint } from '../../ui/framework/skinParts';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import { ICON_SIZE, itemIcon } from '../../ui/widgets/item/ItemIcon';

const GodSoldierHeadItemSkin = skin(
  'GodSoldierHeadItemSkin',
  { minWidth: 130 },
  itemIcon('itemIcon', { horizontalCenter: 0, top: 0 }),
  label('nameTxt', { horizontalCenter: 0, top: ICON_SIZE + 6, maxWidth: 150, textAlign: 'center' }),
  redPoint({ right: 14, top: -6 }),
);

interface Prop {
  /** The item. */
  id: number;
  name?: string;
  icon?: string;
}

/** What lists of heads hold. */
interface HeadEntry {
  isSpecialSkill?: boolean;
  config?: Prop;
}

/** The head of a growth system's stage or skin, with its name. */
export class GodSoldierHeadItem extends skinned(ItemRenderer<HeadEntry>, GodSoldierHeadItemSkin) {
  setRideInfo(picture: string, quality = 0, name = ''): void {
    this.itemIcon.SetQuality(quality);
    this.itemIcon.setItemImg(picture);
    this._showName(name, quality);
  }

  /** An item; under another name it is a prop, perhaps with another picture. */
  setItemIcon(itemId: number, name?: string, icon?: string): void {
    const item = GG.GetItem(itemId);
    // An unknown id leaves the head as it was, earlier picture and name included.
    if (!item) return;
    // Any given name, even an empty one, takes the prop path; only a missing name shows the item
    // under its own.
    if (name !== undefined) {
      this.setPropInfo({ id: itemId, name }, icon);
      return;
    }
    this.itemIcon.setData(item);
    this._showName(item.name ?? '', item.quality);
  }

  /** What is given for a general, by its own picture or another. */
  setPropInfo({ id, name = '', icon: own }: Prop, icon = own): void {
    // The item supplies the quality, while name and picture come from the prop. A second argument
    // wins over the prop's own icon.
    const item = GG.GetItem(id);
    if (!item) return;
    const head = new GodSoldierHeadData();
    head.update(item, true, icon, false, true);
    this.itemIcon.setData(head);
    this._showName(name, item.quality);
  }

  protected override dataChanged(): void {
    this.redPoint.visible = false;
    // Other entries only lose the red point here and keep the picture and name they had.
    if (this.data?.isSpecialSkill && this.data.config) this.setPropInfo(this.data.config);
  }

  private _showName(name: string, quality: number): void {
    this.nameTxt.text = name;
    ItemBase.SetColor(this.nameTxt, quality);
  }
}

export const godSoldierHeadItem = part(GodSoldierHeadItem);
