import { Checker } from '../../../core/checks/Checker';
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
    this._count = rowSize;
    this.follow(this._show);
  }

  /** In cells. */
  setCount(count: number): void {
    if (count < GG.Config.BagBaseConfig.rowSize) GG.UserTips.ErrorTip('已经是最小扩张数');
    else if (count > this._most) GG.UserTips.ErrorTip('已经是最大扩张数');
    else {
      this._count = count;
      this.follow(this._show);
    }
  }

  private get _most(): number {
    return countRows().left * GG.Config.BagBaseConfig.rowSize;
  }

  /** Each row costs more than the one before. */
  private _show(): void {
    const { rowSize } = GG.Config.BagBaseConfig;
    this._count = Math.min(this._count, this._most);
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
