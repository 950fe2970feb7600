/*
 * Shows an item's icon, its name and the owned amount over the needed one, and answers whether the
 * cost is covered. SetData has to come first: it stores the id and both amounts, and EnoughCost,
 * getCount and the tap on the icon work from those stored values. The other setters only change
 * how the parts look.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { GG } from '../../core/registry/GG';
import { Touch } from '../../engine/input/touch';
import { column } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { BaseView } from '../../ui/framework/BaseView';
import { away } from '../../ui/framework/skinParts';
import { showItemName } from '../../ui/widgets/item/itemColors';
import { ownedOverNeeded } from '../../ui/widgets/price/costTexts';
import { UIHelper } from '../../ui/widgets/UIHelper';

const CostItemSkin = skin(
  'CostItemSkin',
  {},
  image('imgIcon', { width: 72, height: 72, touchEnabled: true }),
  column(
    { left: 84, gap: 4, y: 4 },
    label('labName', { wordWrap: false }),
    label('labCount', { look: 'outlined', wordWrap: false }),
    label('labXiaoHao', { look: 'note', wordWrap: false, ...away }),
  ),
);

/** One item that something costs, and how many of it the player has. */
export class CostItem extends skinned(BaseView, CostItemSkin) {
  private _id = 0;
  private _needed = 0;
  private _owned = 0;

  constructor() {
    super();
    this.imgIcon.addEventListener(Touch.TAP, this._describe, this);
  }

  /** Without `owned` the amount is read from the bag. */
  SetData(id: number, needed: number, _type?: number, owned = GG.UserBag.GetCount(id)): void {
    // The owned amount is a snapshot, so a later change of the bag shows only after another
    // SetData. Passing undefined for it reads the bag too.
    Object.assign(this, { _id: id, _needed: needed, _owned: owned });
    const item = GG.GetItem(id);
    this.imgIcon.source = ResDataPath.GetItemFullPath(item?.icon ?? '');
    showItemName(this.labName, item);
    this.labCount.textFlow = ownedOverNeeded(owned, needed);
  }

  /**
   * Before SetData the id is 0, so the answer is false although 0 of 0 would be enough.
   */
  EnoughCost(): boolean {
    return this._id > 0 && this._owned >= this._needed;
  }

  getID(): number {
    return this._id;
  }

  getCount(): [owned: number, needed: number] {
    return [this._owned, this._needed];
  }

  SetIconScale(scale: number): void {
    this.imgIcon.scaleX = this.imgIcon.scaleY = scale;
  }

  SetItemNameVisible(isVisible: boolean): void {
    this.labName.visible = isVisible;
  }

  SetXiaoHaoVisible(isVisible: boolean): void {
    UIHelper.SetVisible(this.labXiaoHao, isVisible);
  }

  /** Switches taps off. */
  Close(): void {
    // Must name the same handler and owner as the constructor did. Nothing adds the listener
    // again, so the icon stays without taps from then on.
    this.imgIcon.removeEventListener(Touch.TAP, this._describe, this);
  }

  private _describe(): void {
    if (this._id) GG.ViewManager.open('ItemDetailedWin', 0, this._id, this._needed);
  }
}

export const costItem = part(CostItem);
