/*
 * Lets the player choose how many of some goods to buy, shows the total price and sends the
 * purchase. `OnOpen` stores the goods, connects the controls and has `updateView` follow the
 * shop's changes. Buttons and typed text all go through `_setNum`, which keeps `num` between 1 and
 * `_most` before field, price and buttons are refreshed. `_buy` checks the limit first and the
 * money second, then calls the opener's function or `sendBuy` and closes the window.
 */
import { Checker } from '../../core/checks/Checker';
import { noteRead } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { button } from '../../engine/ui/Button';
import { UIEvent } from '../../engine/ui/events';
import { column, row } from '../../engine/ui/Group';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { textInput } from '../../engine/ui/TextInput';
import { SHOP_MONEY } from '../../shop/constants/shopMoney';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { UserWarn } from '../../ui/tips/UserWarn';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { itemOf, limitText, purchasesLeft, type ShopNormalData } from './ShopNormalData';
import { shortageOf } from './shortage';

const width = 500;
/**
 * Four buttons of 78, the field of 130 and four gaps of 8 make 474, which fits into the width of
 * 500.
 */
const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 78, height: 62 } as const;

const BuySkin = popupSkin(
  'BuySkin',
  { title: '购买' },
  row(
    { gap: 22, align: 'center', width },
    itemBaseNotName('itemIcon'),
    column({ gap: 6, width: 370 }, label('itemName', { size: 26, maxWidth: 370 }), label('used', { look: 'note' })),
  ),
  label('lbItemAccount', { width, lineSpacing: 6 }),
  row(
    'steps',
    { gap: 8, align: 'center' },
    button('sub10Btn', { label: '-10', ...step }),
    button('sub1Btn', { label: '-1', ...step }),
    textInput('numLabel', { width: 130, restrict: '0-9', maxChars: 6, textAlign: 'center' }),
    button('add1Btn', { label: '+1', ...step }),
    button('add10Btn', { label: '+10', ...step }),
  ),
  row({ gap: 8, align: 'center' }, label({ text: '总价', look: 'note' }), priceIcon('totalPrice')),
  row(
    { gap: 36 },
    button('cancelBtn', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 190 }),
    button('buyBtn', { label: '购买', minWidth: 190 }),
  ),
);

/** Base of `BuyWin`, also for shops with a request of their own, or whose goods are described in another way. */
export class BuyWinOf<Goods> extends skinned(PopupView, BuySkin) {
  protected pItemData: ShopNormalData | undefined;
  /**
   * Change it through `_setNum`, which keeps the range and refreshes the display.
   */
  protected num = 1;
  protected buyFun: (() => void) | undefined;
  /** Whether only one can be bought at a time, without an amount. */
  protected buysOne = false;

  static openCheck = (goods?: unknown): boolean => goods !== undefined;

  /**
   * The goods must be stored before the amount is set, since `_most` reads them. With a `buyFun`
   * the amount is hidden and stays at 1, because that function is called without a number.
   */
  override OnOpen(goods?: Goods, _unused?: undefined, buyFun?: () => void): void {
    super.OnOpen();
    this.pItemData = goods && this.describe(goods);
    this.buyFun = buyFun;
    if (buyFun) this.buysOne = true;
    const steps = [
      [this.sub10Btn, -10],
      [this.sub1Btn, -1],
      [this.add1Btn, 1],
      [this.add10Btn, 10],
    ] as const;
    // The closure reads `num` at the time of the click, so the steps add up.
    for (const [button, change] of steps) this.AddClick(button, () => this._setNum(this.num + change));
    this.AddChange(this.numLabel, this.inputOver);
    // Leaving the field writes the valid amount back, also where the player left it empty.
    this.numLabel.addEventListener(UIEvent.FOCUS_OUT, this._showNum, this);
    this.AddClick(this.buyBtn, this._buy);
    this.AddClick(this.cancelBtn, this.CloseSelf);
    UIHelper.SetVisible(this.steps, !this.buysOne);
    this.follow(this.updateView);
    this._setNum(1);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.buyBtn };
  }

  /**
   * Returns the very object that was passed, so purchases counted in it later show up in
   * `updateView`. A subclass whose goods have another shape must override this.
   */
  protected describe(goods: Goods): ShopNormalData {
    return goods as ShopNormalData;
  }

  /** How often the player can pay for so many. */
  getHaveGoodsNums(units = 1): number {
    // With 100 in hand, a price of 10 and 3 units this is floor(100 / 30) = 3. Free goods give
    // Infinity, which also avoids a division by zero.
    const { id = 0, count = 0 } = this.pItemData?.currency ?? {};
    return count ? Math.floor(GG.ShopManage.getBuyItemNums(id) / (count * units)) : Infinity;
  }

  protected updateView(): void {
    const { pItemData: goods } = this;
    if (!goods) return;
    // The shop counts purchases in the goods themselves.
    noteRead(GG.ShopManage);
    const item = GG.GetItem(itemOf(goods));
    this.itemIcon.setDataByConfig(item);
    this.itemIcon.setCount(goods.count ?? 0);
    this.itemName.text = item?.level ? `${item.name} Lv.${item.level}` : item?.name;
    ItemBase.SetColor(this.itemName, item?.quality ?? 0);
    this.lbItemAccount.textFlow = TextFlowMaker.generateTextFlow(item?.desc);
    this.used.text = limitText(goods);
    // The limit or the money may have shrunk below the chosen amount. Otherwise only the price is
    // refreshed, since rewriting the field would fill one that the player has just emptied.
    if (this.num > this._most) this._setNum(this.num);
    else this._showPrice();
  }

  /** An emptied field stays empty until the player leaves it, since he is about to type a new number. */
  protected inputOver(): void {
    const { text } = this.numLabel;
    // An empty text becomes 0 and then the amount 1, which `_setNum` writes into the field. The
    // field can therefore be cleared only afterwards.
    this._setNum(Number(text));
    if (!text) this.numLabel.text = '';
  }

  /**
   * Override this for a shop with its own request; `_buy` calls it only if the opener gave no
   * function.
   */
  protected sendBuy(): void {
    const { shopType = 0, index = 0 } = this.pItemData ?? {};
    GG.ShopManage.sendBuy(shopType, index, this.num);
  }

  /** What the limit leaves, or without a limit what the player can pay; one is shown even of what he cannot have. */
  private get _most(): number {
    // With 15 left by the limit and money for 10 this is 15: the limit alone decides, and `_buy`
    // tells of the shortage.
    const left = this.pItemData ? purchasesLeft(this.pItemData) : 1;
    return Math.max(1, left === Infinity ? this.getHaveGoodsNums() : left);
  }

  private _setNum(wanted: number): void {
    // Zero and NaN become 1 through `||`. A step of -10 from 1 gives -9, which the outer maximum
    // lifts to 1.
    this.num = Math.max(1, Math.min(Math.floor(wanted) || 1, this._most));
    this._showNum();
  }

  private _showNum(): void {
    this.numLabel.text = this.num;
    this._showPrice();
  }

  private _showPrice(): void {
    const { id = 0, count = 0 } = this.pItemData?.currency ?? {};
    this.totalPrice.setCost({ id, count: count * this.num });
    this.sub1Btn.enabled = this.sub10Btn.enabled = this.num > 1;
    // For free goods without a limit `_most` is Infinity, so the upward steps stay enabled.
    this.add1Btn.enabled = this.add10Btn.enabled = this.num < this._most;
  }

  private _buy(): void {
    const { pItemData: goods } = this;
    if (!goods) return;
    // Checked before the money, so that nobody is sent to earn money for goods he can no longer
    // buy. The window stays open.
    if (purchasesLeft(goods) <= 0) GG.UserTips.showTips('|C:0xff0000&T:售罄|');
    else if (this.getHaveGoodsNums(this.num) <= 0) this._tellShortage(goods.currency.id);
    else {
      if (this.buyFun) this.buyFun();
      else this.sendBuy();
      // Comes last, after the request has read the goods and the amount.
      this.CloseSelf();
    }
  }

  private _tellShortage(money: number): void {
    if (money === SHOP_MONEY.yuanbao) {
      // The window hands over `CloseSelf` instead of calling it, so it stays open while the player
      // is being asked.
      Checker.YunbaoTip(undefined, this.CloseSelf, this);
      return;
    }
    UserWarn.handleItemGetWay(money);
    GG.UserTips.showTips(`|C:0xff0000&T:${shortageOf(money)}|`);
    this.CloseSelf();
  }
}

/** Buys goods of a shop, or lets the function do so that comes with them. */
export const BuyWin = BuyWinOf<ShopNormalData>;
/**
 * The constant above is only a value; this alias lets `BuyWin` be used as a type, too.
 */
export type BuyWin = BuyWinOf<ShopNormalData>;
