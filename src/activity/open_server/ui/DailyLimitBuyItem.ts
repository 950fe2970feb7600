/*
 * Shows one of the day's goods with its old and new price, purchase limit and unlock condition. A
 * tap on the background passes the whole row to DaliyLimitBuyWin, which does the buying. Limits
 * and unlocking come from the shared goods helpers, so this row and the dialog count alike.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { showItemName } from '../../../ui/widgets/item/itemColors';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { ActivityConst } from '../../ActivityConst';
import { boughtOf, isUnlocked, limitOf } from '../goods';
import type { RaceGoodsRow } from '../tables';

/**
 * Shared by the labels that have to stay on one line.
 */
const line = { wordWrap: false } as const;

const DailyLimitBuyItemSkin = skin(
  'DailyLimitBuyItemSkin',
  { width: 596, height: 118 },
  image('imgBg', { source: pictures.row, touchEnabled: true, ...whole }),
  itemBaseNotName('item', { x: 14, y: 14 }),
  image('imgMark', { x: 2, y: 4, width: 62, height: 36 }),
  label('lbName', { size: 24, x: 120, y: 14, maxWidth: 250, ...line }),
  label('lbLimit', { look: 'note', x: 120, y: 50, ...line }),
  label('lbLock', { look: 'note', x: 120, y: 80, ...line }),
  row(
    { gap: 6, align: 'center', x: 390, y: 12 },
    label({ text: '原价', look: 'note', ...line }),
    priceIcon('priceBefore'),
  ),
  row(
    { gap: 6, align: 'center', x: 390, y: 60 },
    label({ text: '现价', look: 'heading', size: 20, ...line }),
    priceIcon('price'),
  ),
);

/** Goods of the day. A tap beside the icons buys them. */
export class DailyLimitBuyItem extends skinned(ItemRenderer<RaceGoodsRow>, DailyLimitBuyItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.imgBg, () => {
      // Checked at the tap, so goods that have been unlocked since the row was drawn can be
      // bought. Locked goods ignore the tap.
      if (isUnlocked(this.data)) GG.ViewManager.open('DaliyLimitBuyWin', this.data);
    });
  }

  protected override dataChanged(): void {
    const { data } = this;
    const item = data && GG.GetItem(data.itemid);
    // A row without data, or whose item is not found, hides all its parts; they become visible
    // again once the row gets a known item.
    for (const part of this.children) part.visible = Boolean(item);
    if (!item) return;
    const { gold, showgold, mark = '', value, count } = data;
    const limit = limitOf(data);
    this.item.setDataByConfig(item);
    this.item.setCount(count);
    this.imgMark.source = mark;
    showItemName(this.lbName, item);
    // A limit of 0 means there is nothing to count, so the label stays empty. With a limit of 5
    // and 2 bought it reads 限购：2/5.
    this.lbLimit.text = limit ? `限购：${boughtOf(data)}/${limit}` : '';
    const race = ActivityConst.JiJieTypeName2(value?.type ?? 0) ?? '';
    // Shown only while a condition exists and is unmet, so the label clears itself once the goods
    // unlock.
    this.lbLock.text = value && !isUnlocked(data) ? `${race}达${value.value}阶解锁` : '';
    this.priceBefore.setType(gold.id);
    // The old price is a bare number in the table and borrows the currency of the present price.
    this.priceBefore.setPrice(CommonUtils.overLength(showgold));
    this.price.setType(gold.id);
    this.price.setPrice(CommonUtils.overLength(gold.count));
  }
}
