/*
 * Lets the player pick a number of one supply and pay for it. The argument of `OnOpen` picks the
 * entry of `supplies`, which brings title, verb, price, limit and the way to send. Buttons and
 * slider all change `_num` through `_set`, and `_update` then cuts it to what is possible and
 * redraws. `_use` checks the city and the cost before anything is sent.
 */
import { Checker, type Cost } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { slider } from '../../../engine/ui/Slider';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { GcldConst } from '../GcldConst';
import { type Supply, supplies, supplyLeft } from '../supplies';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 64, height: 60 } as const;

const GcldUseSkin = popupSkin(
  'GcldUseSkin',
  { title: '购买' },
  row(
    { gap: 22, align: 'center', width: 500 },
    itemBaseNotName('item'),
    column({ gap: 8 }, label('lbName', { size: 26, wordWrap: false }), label('lbOwned', { look: 'note' })),
  ),
  progressBar('bar', { width: 348 }),
  row(
    { gap: 12, align: 'center' },
    button('btnLess', { label: '-', ...step }),
    slider('slider', { width: 340, minimum: 0 }),
    button('btnMore', { label: '+', ...step }),
  ),
  row({ gap: 8, align: 'center' }, label({ text: '消耗', look: 'note', wordWrap: false }), priceIcon('price')),
  row(
    { gap: 36 },
    button('btnCancel', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 190 }),
    button('btnUse', { minWidth: 190 }),
  ),
);

/** Gets forces, grain or army orders for the conquest, as many as the player wants. */
export class GcldUseWin extends skinned(PopupView, GcldUseSkin) {
  /**
   * Entry 1 also stands in when `OnOpen` gets a kind that `supplies` does not have.
   */
  private _supply: Supply = supplies[1]!;
  private _num = 1;

  override OnOpen(kind = 1): void {
    super.OnOpen();
    this._supply = supplies[kind] ?? supplies[1]!;
    this._num = 1;
    this.commonDialog.title = this._supply.title;
    this.btnUse.label = this._supply.verb;
    this.AddClick(this.btnLess, () => this._unlessFull(() => this._set(this._num - 1)));
    this.AddClick(this.btnMore, () => this._unlessFull(() => this._set(this._num + 1)));
    this.AddClick(this.btnUse, () => this._unlessFull(() => this._use()));
    this.AddClick(this.btnCancel, this.CloseSelf);
    this.AddChange(this.slider, () => this._set(this.slider.value));
    this.follow(this._update);
  }

  /**
   * The price of one piece times the number chosen: at 20 each, 3 pieces cost 60. The spread makes
   * a new object, so the supply's price is not changed.
   */
  private get _cost(): Cost {
    const price = this._supply.price();
    return { ...price, count: this._num * price.count };
  }

  /**
   * Keeps only the lower bound, so the slider's 0 becomes 1. The upper bound is applied in
   * `_update`, where it is worked out anew.
   */
  private _set(count: number): void {
    this._num = Math.max(1, count);
    this.follow(this._update);
  }

  private _update(): void {
    const { id } = this._supply;
    const item = GG.GetItem(id);
    this.item.data = { type: 0, id, count: 1 };
    this.lbName.text = item?.name ?? '';
    ItemBase.SetColor(this.lbName, item?.quality ?? 2);
    this.lbOwned.text = `拥有：${ownedOf(0, id)}`;
    const price = this._supply.price();
    // What is owned of the currency, the price and the room left bound the number. It never falls
    // below 1, so the popup still shows the price of one piece when none can be bought.
    const most = Math.max(1, supplyLeft(ownedOf(price.type, price.id), price.count, this._room));
    this._num = Math.min(this._num, most);
    // The maximum is set before the value, so that the new number is not measured against an old
    // range.
    this.slider.maximum = this.bar.maximum = most;
    this.slider.value = this.bar.value = this._num;
    this.price.setCost(this._cost);
  }

  /**
   * How much more fits: with a limit of 100 and 90 owned it is 10. Zero or less counts as full.
   */
  private get _room(): number {
    return this._supply.limit() - ownedOf(0, this._supply.id);
  }

  private _unlessFull(action: () => void): void {
    if (this._room > 0) action();
    else GG.UserTips.InfoTip(`${GG.GetItem(this._supply.id)?.name ?? ''}已满`);
  }

  /**
   * Forces can be had only in the base city. The check is repeated here because the player's city
   * may change while the popup is open.
   */
  private _use(): void {
    const isForBase = this._supply.id === MoneyConst.FORCES;
    if (isForBase && GG.GcldModel.myCityId !== GcldConst.BASE) GG.UserTips.InfoTip('只有在据点城中，才可补充兵力');
    else if (Checker.Data(this._cost)) this._supply.send(this._num);
  }
}
