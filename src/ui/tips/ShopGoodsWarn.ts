import { itemPicture } from '../../assets/itemPicture';
import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { LocationProperty } from '../../core/host/LocationProperty';
import { MONEYCONST_TO_ITEMCOFIG, MoneyConst } from '../../core/money/MoneyConst';
import { openRecharge } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { button } from '../../engine/ui/Button';
import { UIEvent } from '../../engine/ui/events';
import { column, grid, group, row } from '../../engine/ui/Group';
import { Label } from '../../engine/ui/Label';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { textInput } from '../../engine/ui/TextInput';
import { ShopType } from '../../shop/constants/shopTypes';
import { PopupView, popupSkin } from '../framework/PopupView';
import { away } from '../framework/skinParts';
import { ItemBase } from '../widgets/item/ItemBase';
import { itemBaseNotName } from '../widgets/item/itemVariants';
import { priceIcon } from '../widgets/price/PriceIcon';
import { addGetWays } from './getWays';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 78, height: 62 } as const;
const GainGoodsSkin = popupSkin(
  'GainGoodsSkin',
  { title: '获取途径', gap: 22 },
  column(
    'shop',
    { gap: 22, align: 'center' },
    row(
      { gap: 24, align: 'center' },
      itemBaseNotName('itemIcon'),
      column(
        { gap: 4, width: 300 },
        label('nameTxt', { size: 26, maxWidth: 300 }),
        row({ gap: 8, align: 'center' }, label({ text: '单价', look: 'note' }), priceIcon('price')),
      ),
    ),
    row(
      { gap: 8, align: 'center' },
      button('dec10Btn', { label: '-10', ...step }),
      button('decBtn', { label: '-1', ...step }),
      textInput('countTxt', { width: 130, restrict: '0-9', maxChars: 6, textAlign: 'center' }),
      button('addBtn', { label: '+1', ...step }),
      button('add10Btn', { label: '+10', ...step }),
    ),
    row({ gap: 8, align: 'center' }, label({ text: '总价', look: 'note' }), priceIcon('totalPrice')),
    row(
      { gap: 36 },
      button('recharge', { label: '充值', skinName: 'GreenButtonSkin', minWidth: 190 }),
      button('buyBtn', { label: '购买', minWidth: 190 }),
    ),
    label({ text: '其他途径', look: 'heading' }),
  ),
  group(grid('tipsList', { columns: 4, gap: 12 })),
).withStates({ getway: { shop: away } });

/** Offers what is missing for ingots, and shows where else it can be had. */
export class ShopGoodsWarn extends skinned(PopupView, GainGoodsSkin) {
  private _goodsId = 0;
  private _shopType = -1;
  /** Number of the goods in its shop; 0 for none. */
  private _index = 0;
  private _amount = 0;
  /** How much of the goods the player is to have in the end. */
  private _goal = 0;
  private _unitPrice = 0;

  override OnOpen(): void {
    super.OnOpen();
    const steps = [
      [this.decBtn, -1],
      [this.addBtn, 1],
      [this.dec10Btn, -10],
      [this.add10Btn, 10],
    ] as const;
    for (const [button, change] of steps) this.AddClick(button, () => this._setAmount(this._amount + change));
    this.AddClick(this.buyBtn, this._buy);
    this.AddClick(this.recharge, this._recharge);
    this.AddChange(this.countTxt, this._typed);
    this.countTxt.addEventListener(UIEvent.FOCUS_OUT, this._showAmount, this);
    this.recharge.visible = this.recharge.includeInLayout = !LocationProperty.UnRecharge();
    this.observe(MessageDef.SHOP_CHANGE, this._lower);
  }

  /** Without an id or an amount the last one stays. */
  setData(goodsId?: number, amount?: number): void {
    this._goodsId = goodsId ?? this._goodsId;
    this._amount = amount ?? this._amount;
    this._goal = GG.ShopManage.getBuyItemNums(this._goodsId) + this._amount;
    this._showOffer();
    this._lower();
    addGetWays(this._goodsId, this.tipsList, noWay());
  }

  private get _money(): MoneyConst {
    return this._shopType === ShopType.EN_SHOP_BANGYUAN ? MoneyConst.byb : MoneyConst.yuanbao;
  }

  private _showOffer(): void {
    const goods = rowsOf(GG.Config.YuanBaoStore).find(({ id }) => id === this._goodsId);
    this._shopType = goods ? ShopType.EN_SHOP_YUANBAO : -1;
    this._index = goods?.index ?? 0;
    this._unitPrice = goods?.currency.count ?? 0;
    this.currentState = goods ? 'shop' : 'getway';
    if (!goods) return;
    this._showGoods();
    this.price.setCost({ id: this._money, count: this._unitPrice });
  }

  /** Some of what was missing may have come in. */
  private _lower(): void {
    if (this._shopType < 0) return;
    const missing = this._goal - GG.ShopManage.getBuyItemNums(this._goodsId);
    this._setAmount(Math.min(this._amount, missing), true);
  }

  private _showGoods(): void {
    const { itemIcon, nameTxt, _goodsId: id } = this;
    const item = GG.GetItem(id);
    nameTxt.text = item?.name;
    if (MONEYCONST_TO_ITEMCOFIG.has(id)) {
      itemIcon.clear();
      itemIcon.setItemImg(itemPicture(id));
      if (id === MoneyConst.yuanbao) itemIcon.itemIcon.SetQuality(4);
      nameTxt.textColor = 0xaa6a31;
    } else {
      itemIcon.data = id;
      ItemBase.SetColor(nameTxt, item?.quality ?? 0);
    }
  }

  /** As many as the player can pay, and at least one. */
  private _setAmount(amount: number, isSilent = false): void {
    const { _unitPrice: price } = this;
    const most = price ? Math.floor(GG.actorModel.GetNum(this._money) / price) : Number.POSITIVE_INFINITY;
    if (amount > most && !isSilent) GG.UserTips.showTips('金额不足');
    this._amount = Math.max(1, Math.min(amount, most));
    this._showAmount();
  }

  private _showAmount(): void {
    this.countTxt.text = this._amount;
    this.totalPrice.setCost({ id: this._money, count: this._amount * this._unitPrice });
  }

  /** An emptied field stays empty until the player leaves it, since he is about to type a new number. */
  private _typed(): void {
    const { text } = this.countTxt;
    this._setAmount(Number(text) || 1);
    if (!text) this.countTxt.text = '';
  }

  private _recharge(): void {
    openRecharge();
    this.CloseSelf();
  }

  private _buy(): void {
    const cost = this._amount * this._unitPrice;
    const canBuy = this._shopType >= 0 && this._index > 0 && GG.actorModel.GetNum(this._money) >= cost;
    if (canBuy) GG.ShopManage.sendBuy(this._shopType, this._index, this._amount);
    else GG.UserTips.showTips('金额不足');
  }
}

function noWay(): Label {
  const text = new Label('通过运营活动获取');
  text.size = 30;
  text.textColor = 0xe8dfd5;
  return text;
}
