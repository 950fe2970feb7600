import { Checker } from '../../../../core/checks/Checker';
import { MoneyConst } from '../../../../core/money/MoneyConst';
import { button } from '../../../../engine/ui/Button';
import { group, row } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { RewardData } from '../../../../shared/items/RewardData';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { yesNoButtons } from '../../../../ui/widgets/small/yesNoButtons';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 72, height: 60, verticalCenter: 0 } as const;

const ResRetrieveCountSkin = popupSkin(
  'ResRetrieveCountSkin',
  { title: '找回次数', width: 560 },
  group(
    { width: 360, height: 64 },
    button('btnLess', { label: '-', ...step, left: 0 }),
    label('labCount', { look: 'title', horizontalCenter: 0, verticalCenter: 0 }),
    button('btnMore', { label: '+', ...step, right: 0 }),
  ),
  row({ gap: 14, align: 'center' }, label('labCost'), priceIcon('price')),
  yesNoButtons,
);

type Chosen = (count: number) => void;

/** Asks how often something is to be paid for; begins with the most. */
export class ResRetrieveCount extends skinned(PopupView, ResRetrieveCountSkin) {
  private _currency: number = MoneyConst.yuanbao;
  private _unitPrice = 0;
  private _most = 0;
  private _count = 1;
  private _chosen: (() => void) | undefined;

  override OnOpen(
    currency: number = MoneyConst.yuanbao,
    unitPrice = 0,
    most = 0,
    chosen?: Chosen,
    owner?: object,
  ): void {
    super.OnOpen();
    Object.assign(this, { _currency: currency, _unitPrice: unitPrice, _most: most });
    this._chosen = chosen && owner ? () => chosen.call(owner, this._count) : undefined;
    this.labCost.text = `消耗${RewardData.GetCurrencyName(currency)}`;
    this.price.setType(currency);
    this.AddClick(this.btnLess, () => this._set(this._count - 1));
    this.AddClick(this.btnMore, () => this._set(this._count + 1));
    this.AddClick(this.btnY, this._confirm);
    this.AddClick(this.btnN, () => this.CloseSelf());
    this._set(most);
  }

  private _set(count: number): void {
    this._count = Math.max(1, Math.min(this._most, count));
    this.labCount.text = this._count;
    this.btnLess.enabled = this._count > 1;
    this.btnMore.enabled = this._count < this._most;
    this.price.setPrice(this._count * this._unitPrice);
  }

  private _confirm(): void {
    if (!Checker.Money(this._currency, this._count * this._unitPrice) || !this._chosen) return;
    this._chosen();
    this.CloseSelf();
  }
}
