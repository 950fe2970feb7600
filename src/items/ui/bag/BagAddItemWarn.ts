import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { OpenCellSkin } from '../../../shared/items/OpenCellSkin';
import { PopupView } from '../../../ui/framework/PopupView';
import { countRows, priceOfRows } from '../../bagRows';

/** Sells rows of cells. */
export class BagAddItemWarn extends skinned(PopupView, OpenCellSkin) {
  private _count = 0;
  private _cost = 0;

  override OnOpen(): void {
    super.OnOpen();
    const { rowSize } = GG.Config.BagBaseConfig;
    this.AddClick(this.btnLess, () => this.setCount(this._count - rowSize));
    this.AddClick(this.btnMore, () => this.setCount(this._count + rowSize));
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, this._buy);
    this.price.setType(MoneyConst.yuanbao);
    // Each row costs more than the one before.
    this.observe(MessageDef.BAG_VOL_ADD, () => this.setCount(this._count));
    this.setCount(rowSize);
  }

  /** In cells. */
  setCount(count: number): void {
    const { rowSize } = GG.Config.BagBaseConfig;
    const most = countRows().left * rowSize;
    if (count < rowSize) GG.UserTips.ErrorTip('已经是最小扩张数');
    else if (count > most) GG.UserTips.ErrorTip('已经是最大扩张数');
    this._count = Math.min(Math.max(count, rowSize), most);
    this._cost = priceOfRows(this._count / rowSize);
    this.lbCount.text = this._count;
    this.price.setPrice(this._cost);
  }

  private _buy(): void {
    if (GG.actorModel.GetNum(MoneyConst.yuanbao) < this._cost) {
      Checker.YunbaoTip(undefined, this.CloseSelf, this);
      return;
    }
    GG.UserBag.sendAddBagGrid(this._count / GG.Config.BagBaseConfig.rowSize);
    this.CloseSelf();
  }
}
