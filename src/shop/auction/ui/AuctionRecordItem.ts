/*
 * Draws one finished sale: the goods, the buyer, the sum paid, how it was sold and when.
 * Everything is filled in by a single pass of dataChanged, and the row has no buttons or
 * countdown, so it changes only when it is given data.
 */
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { showItemName } from '../../../ui/widgets/item/itemColors';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import type { AuctionInfo } from '../AuctionInfo';

const line = { wordWrap: false } as const;

const AuctionRecordItemSkin = skin(
  'AuctionRecordItemSkin',
  { width: 696, height: 140 },
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('itemIcon', { x: 20, y: 20 }),
  image('ownRecord', { source: 'ui_pmh_wode', width: 62, height: 36, x: 0, y: 0, touchEnabled: false }),
  label('goodsName', { size: 24, x: 136, y: 24, maxWidth: 260, ...line }),
  row(
    { x: 136, y: 76, gap: 6, align: 'center' },
    label({ text: '买家', look: 'note', ...line }),
    label('playNameTxt', { look: 'light', maxWidth: 200, ...line }),
  ),
  column(
    { right: 170, verticalCenter: 0, gap: 4, align: 'center' },
    priceIcon('priceicon'),
    label('descTxt', { look: 'note', ...line }),
  ),
  column(
    { right: 20, verticalCenter: 0, gap: 8, align: 'end' },
    label('dealTimeTxt', line),
    label('dayTime', { look: 'note', ...line }),
  ),
);

/** Something that was sold. */
export class AuctionRecordItem extends skinned(ItemRenderer<AuctionInfo>, AuctionRecordItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { itemid, count, price, offername, isbuy, dealtime } = this.data;
    const item = GG.GetItem(itemid);
    this.itemIcon.setDataByConfig(item);
    this.itemIcon.setCount(count);
    showItemName(this.goodsName, item);
    this.playNameTxt.text = offername;
    this.priceicon.type = MoneyConst.yuanbao;
    // As in the auction list, the price is for one piece, so 3 pieces at 40 show 120.
    this.priceicon.price = price * count;
    // Only 1 means the fixed price; any other value, or none, is shown as won by bidding.
    this.descTxt.text = isbuy === 1 ? '一口价成交' : '竞拍价成交';
    // The deal time comes in seconds while Date counts milliseconds, hence the factor of 1000 here
    // and in the next line.
    const dealt = new Date(dealtime * 1000);
    this.dealTimeTxt.text = DateUtils.format_15(dealtime * 1000);
    // The getters of Date give the hour in the time zone of the player's device.
    this.dayTime.text = [dealt.getHours(), dealt.getMinutes(), dealt.getSeconds()].join(':');
    // Marks what the player himself bought, since offername is the buyer here. The badge in the
    // auction list goes by playername instead.
    this.ownRecord.visible = offername === GG.actorModel.name;
  }
}
