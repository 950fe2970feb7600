/*
 * Draws one shop offer as a tile and opens the purchase window when its background is tapped. New
 * data passes through dataChanged, which fills the name, icon, prices and corner picture, and asks
 * the shop controller for a lock text. The same controller check, without the text mode, decides
 * in buy whether the window opens.
 */
import { GG } from '../../core/registry/GG';
import { row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { showItemName } from '../../ui/widgets/item/itemColors';
import { itemBaseNotName } from '../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../ui/widgets/price/PriceIcon';
import { LockMode } from './ShopController';
import { isSoldOut, itemOf, type ShopNormalData } from './ShopNormalData';

/**
 * labDesc and labLock both sit at top 146, so only one of them may hold text at a time. The
 * 'before' row starts hidden and appears only in the state 'price'.
 */
export const ShopDailyItemSkin = skin(
  'ShopDailyItemSkin',
  { width: 226, height: 268 },
  image('ground', { source: pictures.row, touchEnabled: true, ...whole }),
  label('labName', { size: 22, horizontalCenter: 0, top: 10, maxWidth: 206, wordWrap: false }),
  itemBaseNotName('item', { horizontalCenter: 0, top: 40 }),
  label('labDesc', { look: 'note', horizontalCenter: 0, top: 146, wordWrap: false }),
  row(
    'before',
    { gap: 4, align: 'center', horizontalCenter: 0, top: 174, visible: false },
    label({ text: '原价', look: 'note' }),
    priceIcon('priceIcon'),
  ),
  priceIcon('priceIcon1', { horizontalCenter: 0, bottom: 8 }),
  label('labLock', { size: 20, textColor: 0xd63232, horizontalCenter: 0, top: 146, wordWrap: false }),
  image('imgDiscount', { width: 62, height: 36, right: 4, top: 42 }),
).withStates({ price: { before: { visible: true } } });

const soldOutTag = 'ui_sb_jb_sq';

/** Something that a shop sells. */
export class ShopDailyItem extends skinned(ItemRenderer<ShopNormalData>, ShopDailyItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.ground, () => this.buy());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // The defaults make an offer without these fields unlimited, without an old price and without
    // a corner picture.
    const { id, count, currency, daycount = 0, buyTime = 0, showgold = 0, tag = '' } = this.data;
    const item = GG.GetItem(itemOf({ id }));
    showItemName(this.labName, item);
    this.item.setDataByConfig(item);
    this.item.setCount(count);
    // With buyTime 2 and daycount 5 this reads (限购2/5); a daycount of 0 leaves it empty.
    this.labDesc.text = daycount ? `(限购${buyTime}/${daycount})` : '';
    this.currentState = showgold ? 'price' : 'price1';
    this.priceIcon.setCost({ id: currency.id, count: showgold });
    this.priceIcon1.setCost(currency);
    this.labLock.text = GG.ShopManage.pShopController.enoughBuy(this.data, LockMode.Text);
    // The lock takes the limit's place.
    if (this.labLock.text) this.labDesc.text = '';
    // Sold out wins over the discount picture: 5 bought of 5 leaves 0, while goods without a limit
    // have Infinity left and keep their tag.
    this.imgDiscount.source = isSoldOut(this.data) ? soldOutTag : tag;
  }

  /** Hook: a tap on the goods, beside the icons that describe themselves. */
  protected buy(): void {
    if (GG.ShopManage.pShopController.enoughBuy(this.data)) GG.ViewManager.open('BuyWin', this.data);
  }
}
