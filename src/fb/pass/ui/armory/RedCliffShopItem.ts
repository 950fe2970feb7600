/*
 * Draws one article of the red cliff shop and leads to its purchase. Whenever data arrives,
 * dataChanged fills in the item, price, discount and limit; a tap on the button goes to _buy,
 * which opens the buying window with the same data. Both rely on _isLeft, so the look of the
 * button and the check behind it follow one rule.
 */
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { discountTag } from '../../../../shared/trade/ShopNormalData';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import { showItemName } from '../../../../ui/widgets/item/itemColors';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { PriceMode, priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { ArmoryRow } from '../../tables';

/** What is on offer, with what the player bought of it. */
export interface ArmoryGoods extends ArmoryRow {
  shopType: number;
  /**
   * Compared with frequency to decide whether the article can still be bought.
   */
  buyCount: number;
}

const word = { wordWrap: false } as const;

const RedCliffShopItemSkin = skin(
  'RedCliffShopItemSkin',
  { width: 290, height: 204 },
  image({ source: pictures.row, ...whole }),
  label('lbName', { size: 22, x: 16, y: 12, maxWidth: 250, ...word }),
  itemBaseNotName('item', { x: 16, y: 48 }),
  image('imgDiscount', { right: 4, top: 2, width: 64, height: 44 }),
  priceIcon('price', { x: 118, y: 48 }),
  label('lbLimit', { size: 20, x: 124, y: 104, ...word }),
  button('btnBuy', { label: '购买', horizontalCenter: 0, bottom: 10, width: 250, height: 50, minHeight: 0 }),
);

/** Something from the shop at the red cliff. */
export class RedCliffShopItem extends skinned(ItemRenderer<ArmoryGoods>, RedCliffShopItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnBuy, this._buy);
  }

  protected override dataChanged(): void {
    const { id, count, gold, showgold, buyCount, frequency } = this.data;
    const goods = GG.GetItem(id);
    this.item.setDataByConfig(goods);
    this.item.setCount(count);
    // The tag is worked out from two amounts, the price here and the price elsewhere; their
    // currencies aren't compared.
    this.imgDiscount.source = discountTag(gold.count, showgold.count);
    // The id of the cost selects the currency, its count is the amount.
    this.price.type = gold.id;
    this.price.setPrice(gold.count, PriceMode.Short);
    showItemName(this.lbName, goods);
    const color = this._isLeft ? Color.GreenColor1 : Color.White1Color;
    // With 1 of 3 bought this reads 1/3 in green; at 3/3 it turns white.
    this.lbLimit.textFlow = TextFlowMaker.generateTextFlow(`|C:${color}&T:限购：${buyCount}/${frequency}|`);
    this.btnBuy.enabled = this._isLeft;
    // Set on each change in both directions, so a renderer that gets other data doesn't stay grey.
    UIHelper.SetGrayFilter(this.btnBuy, !this._isLeft);
  }

  private get _isLeft(): boolean {
    // Strictly less: at 2 of 3 one more purchase is possible, at 3 of 3 none. A frequency of 0
    // leaves nothing to buy.
    return this.data.buyCount < this.data.frequency;
  }

  private _buy(): void {
    // Checked again at the tap, against the data held at that moment. RedCliffShopBuy receives the
    // whole row, since it needs the index, price and counts.
    if (this._isLeft) GG.ViewManager.open('RedCliffShopBuy', this.data);
    else GG.UserTips.showTips('购买次数已达上限');
  }
}
