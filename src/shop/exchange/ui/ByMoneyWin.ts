/*
 * Lets the player choose an amount and exchange that many ingots for the same number of bound
 * ones. The step buttons all go through _setNum, which keeps the amount at 1 or more and redraws
 * everything that depends on it. The confirm button compares the amount with the ingots the player
 * holds and then either sends the request or shows the tip about missing ingots.
 */
import { Checker } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { UserWarn } from '../../../ui/tips/UserWarn';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 78, height: 62 } as const;

const ByMoneySkin = popupSkin(
  'ByMoneySkin',
  { title: '兑换', width: 564 },
  row(
    { gap: 30, align: 'center' },
    priceIcon('ybCount'),
    image({ source: 'tyzy_jiantou', width: 44, height: 32 }),
    priceIcon('byCount'),
  ),
  row(
    { gap: 8, align: 'center' },
    button('dec10Btn', { label: '-10', ...step }),
    button('reduceBtn', { label: '-1', ...step }),
    label('numLabel', { look: 'heading', width: 110, textAlign: 'center', wordWrap: false }),
    button('addBtn', { label: '+1', ...step }),
    button('add10Btn', { label: '+10', ...step }),
  ),
  button('sureBtn', { label: '兑换', minWidth: 240 }),
  label('getWhere', { height: 44, verticalAlign: 'middle', touchEnabled: true }),
);

/** Exchanges ingots for as many bound ones. */
export class ByMoneyWin extends skinned(PopupView, ByMoneySkin) {
  private num = 1;

  override OnOpen(): void {
    super.OnOpen();
    const steps = [
      [this.dec10Btn, -10],
      [this.reduceBtn, -1],
      [this.addBtn, 1],
      [this.add10Btn, 10],
    ] as const;
    // The sum is worked out at the click, so each press starts from the current amount.
    for (const [button, change] of steps) this.AddClick(button, () => this._setNum(this.num + change));
    this.AddClick(this.sureBtn, this._exchange);
    this.AddClick(this.getWhere, () => UserWarn.handleItemGetWay(MoneyConst.byb));
    UIHelper.SetLinkStyleLabel(this.getWhere, '获取途径');
    this.ybCount.type = MoneyConst.yuanbao;
    this.byCount.type = MoneyConst.byb;
    // Starts every opening at 1 and also fills the labels and prices for the first time.
    this._setNum(1);
  }

  private _setNum(wanted: number): void {
    // Steps that would go below 1 end at 1: from 5, the button for -10 gives 1 and not -5. There
    // is no upper bound here; _exchange checks what the player can pay.
    this.num = Math.max(1, wanted);
    this.numLabel.text = this.num;
    // At 1 neither button could lower the amount, so both are switched off. From 2 on, even -10
    // has an effect.
    this.reduceBtn.enabled = this.dec10Btn.enabled = this.num > 1;
    // One number serves both icons because the exchange is one for one.
    this.ybCount.price = this.byCount.price = this.num;
  }

  private _exchange(): void {
    if (GG.actorModel.yb >= this.num) GG.ExchangeModel.byInfo(this.num);
    else Checker.YunbaoTip(undefined, this.CloseSelf, this);
  }
}
