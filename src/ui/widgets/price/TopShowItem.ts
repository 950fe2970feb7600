/*
 * Fills the entry from its type and id each time its data changes: picture, amount, "+" and red
 * point. The table of ways decides both whether the "+" appears and what a tap does, so a new
 * currency needs only a new line there.
 */
import { itemPicture } from '../../../assets/itemPicture';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { ownedOf } from '../../../core/money/ownedOf';
import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../framework/ItemRenderer';
import { UserWarn } from '../../tips/UserWarn';
import { canShakeGoldTree } from './goldTree';
import { MainTopPanelItemSkin } from './MainTopPanelItem';

/** Where the "+" of a currency leads. */
const ways: Readonly<Partial<Record<number, () => void>>> = {
  [MoneyConst.gold]: () => UserWarn.handleItemGetWay(MoneyConst.gold),
  [MoneyConst.yuanbao]: openRecharge,
  [MoneyConst.byb]: () => GG.ViewManager.open('ByMoneyWin'),
  [MoneyConst.GRAIN]: () => GG.ViewManager.open('GcldUseWin', 2),
  [MoneyConst.ARMYORDER]: () => GG.ViewManager.open('GcldUseWin', 3),
};

/** One entry of a currency bar: what the player has of a currency or an item. */
export class TopShowItem extends skinned(ItemRenderer<{ type: number; id: number }>, MainTopPanelItemSkin) {
  /** A tap beside the small sign counts as well. */
  protected override addEvents(): void {
    this.AddClick(this, this._more);
  }

  protected override dataChanged(): void {
    const { type, id } = this.data;
    const isHidden = id === MoneyConst.yuanbao && LocationProperty.UnRecharge();
    // The table is keyed by currency id alone, so the type has to be checked as well; otherwise an
    // item with the same number would get a "+".
    this.imgAdd.visible = type === 0 && id in ways && !isHidden;
    // The whole entry takes taps only while the "+" is shown, since _more itself does not check
    // for a hidden one.
    this.touchEnabled = this.touchChildren = this.imgAdd.visible;
    this.iconDisplay.source = itemPicture(id);
    this.labelDisplay.text = CommonUtils.overLength(ownedOf(type, id));
    this.redPoint.visible = type === 0 && id === MoneyConst.gold && canShakeGoldTree();
  }

  private _more(): void {
    ways[this.data.id]?.();
  }
}
