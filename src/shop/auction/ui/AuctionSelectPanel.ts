/*
 * Shows an item the player got, with its starting and fixed prices, and sends the server his
 * decision when the window closes. The buttons do not send anything themselves: they record the
 * choice and close the window, and OnClose sends what is recorded. As OnOpen sets the choice to
 * the bag, closing without pressing either button sends that.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { showItemName } from '../../../ui/widgets/item/itemColors';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { type PriceIcon, priceIcon } from '../../../ui/widgets/price/PriceIcon';

const AuctionSelectSkin = popupSkin(
  'AuctionSelectSkin',
  { title: '拍品' },
  itemBaseNotName('itemIcon'),
  label('goodsName', { size: 26, wordWrap: false }),
  row(
    { gap: 40, align: 'center' },
    row({ gap: 8, align: 'center' }, label({ text: '起拍价', look: 'note' }), priceIcon('priceicon1')),
    row({ gap: 8, align: 'center' }, label({ text: '一口价', look: 'note' }), priceIcon('priceicon0')),
  ),
  row(
    { gap: 36 },
    button('useBtn', { label: '放入背包', skinName: 'BlueButtonSkin', minWidth: 200 }),
    button('auctionBtn', { label: '放入拍卖行', minWidth: 200 }),
  ),
);

/**
 * These numbers go to the server as they are, through sendAuctionSelect.
 */
const [intoBag, intoHouse] = [1, 2];

/** Asks whether the player keeps what he got or has it sold. Closing the window keeps it. */
export class AuctionSelectPanel extends skinned(PopupView, AuctionSelectSkin) {
  private _choice = intoBag;

  override OnOpen({ id = 0, count = 0 }: Partial<RewardEntry> = {}): void {
    super.OnOpen();
    const item = GG.GetItem(id);
    // Set again at each opening, so that a choice made in an earlier one cannot be sent for this
    // item.
    this._choice = intoBag;
    this.itemIcon.setDataByConfig(item);
    this.itemIcon.setCount(count);
    showItemName(this.goodsName, item);
    // An item without such a price has its icon hidden. Otherwise the price of one piece is
    // multiplied by the count: 50 for one makes 150 for 3.
    const show = (icon: PriceIcon, price: Pick<RewardEntry, 'id' | 'count'> | undefined) => {
      icon.visible = price !== undefined;
      if (price) icon.type = price.id;
      if (price) icon.price = price.count * count;
    };
    show(this.priceicon0, GG.AuctionModel.getPriceByItemId(id));
    show(this.priceicon1, GG.AuctionModel.getStartPriceByItemId(id));
    this.AddClick(this.useBtn, () => this._choose(intoBag, '已放入背包'));
    this.AddClick(this.auctionBtn, () => this._choose(intoHouse, '已放入拍卖行'));
  }

  override OnClose(): void {
    // The one place where the choice is sent, whichever way the window was closed.
    GG.AuctionModel.sendAuctionSelect(this._choice);
  }

  private _choose(choice: number, text: string): void {
    // Has to come before CloseSelf, since OnClose reads the choice.
    this._choice = choice;
    GG.UserTips.showTips(text);
    this.CloseSelf();
  }
}
