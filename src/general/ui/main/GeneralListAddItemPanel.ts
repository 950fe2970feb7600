/*
 * Lets the player choose how many rows of room for generals to buy, and pays for them in yuanbao.
 * OnOpen wires the buttons and starts at one row. Each tap on less or more goes through _show,
 * which sets the count and its cost together, and _buy uses what _show stored last.
 */
import { Checker } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { OpenCellSkin } from '../../../shared/items/OpenCellSkin';
import { PopupView } from '../../../ui/framework/PopupView';

/** Sells room for more generals. */
export class GeneralListAddItemPanel extends skinned(PopupView, OpenCellSkin) {
  private _count = 0;
  private _cost = 0;

  override OnOpen(): void {
    this.commonDialog.title = '武将列表';
    super.OnOpen();
    this.lbHint.text = '选择要扩充的武将数量';
    this.price.setType(MoneyConst.yuanbao);
    this.AddClick(this.btnLess, () => this._show(this._count - 1));
    this.AddClick(this.btnMore, () => this._show(this._count + 1));
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, this._buy);
    this._show(1);
  }

  /** Sold in rows. */
  private _show(count: number): void {
    const { rowSize = 0, costSize } = GG.Config.petbaseConfig ?? {};
    // One row is the least: less at 1 asks for 0 and gets 1 again.
    this._count = Math.max(1, count);
    this._cost = this._count * (costSize?.[0]?.count ?? 0);
    // The label counts generals, not rows: if a row holds 5, a count of 3 reads 15.
    this.lbCount.text = this._count * rowSize;
    this.price.setPrice(this._cost);
  }

  private _buy(): void {
    if (GG.actorModel.GetNum(MoneyConst.yuanbao) < this._cost) {
      Checker.YunbaoTip(undefined, this.CloseSelf, this);
      return;
    }
    // Sends the number of rows, not the number of generals on the label.
    GG.GeneralModel.SendAddGeneralListNum(this._count);
    this.CloseSelf();
  }
}
