import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { isSoldOut, itemOf, type ShopNormalData } from '../../../shared/trade/ShopNormalData';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { showItemName } from '../../../ui/widgets/item/itemColors';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { PriceMode, priceIcon } from '../../../ui/widgets/price/PriceIcon';

const LimitedGoodsSkin = skin(
  'LimitedGoodsSkin',
  { width: 226, height: 244, touchEnabled: true, touchChildren: false },
  image({ source: pictures.row, ...whole }),
  label('itemName', { size: 22, horizontalCenter: 0, top: 12, maxWidth: 206, wordWrap: false }),
  itemBaseNotName('itemIcon', { horizontalCenter: 0, top: 44 }),
  label('xianGuo', { size: 20, horizontalCenter: 0, top: 156, wordWrap: false }),
  priceIcon('rewardIcon', { horizontalCenter: 0, bottom: 10 }),
  image('discount', { width: 62, height: 36, right: 4, top: 46 }),
  image('imgBuyEnd', { source: 'ui_sb_jb_sq', width: 112, height: 64, horizontalCenter: 0, top: 72, visible: false }),
);

const [open, over] = [0x2dff42, 0xcbcadb];

/** Goods whose limit is told in every case. A tap anywhere buys: the dialog describes them. */
export class LimitedGoodsItem extends skinned(ItemRenderer<ShopNormalData>, LimitedGoodsSkin) {
  protected override addEvents(): void {
    this.AddClick(this, () => {
      if (isSoldOut(this.data)) GG.UserTips.showTips('购买次数已达上限');
      else this.buy();
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { count, currency, daycount = 0, buyTime = 0, tag = '' } = this.data;
    const item = GG.GetItem(itemOf(this.data));
    this.itemIcon.setDataByConfig(item);
    this.itemIcon.setCount(count);
    showItemName(this.itemName, item);
    this.rewardIcon.setCost(currency, PriceMode.Short);
    this.xianGuo.text = daycount > 0 ? `限购：${buyTime}/${daycount}` : '';
    this.xianGuo.textColor = buyTime < daycount ? open : over;
    this.discount.source = tag;
    this.imgBuyEnd.visible = isSoldOut(this.data);
  }

  /** Hook: the player wants it, and may have it. */
  protected buy(): void {
    GG.ViewManager.open('BuyWin', this.data);
  }
}
