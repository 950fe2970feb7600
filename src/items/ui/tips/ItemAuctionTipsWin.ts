/*
 * Describes a single bag item and uses one of it at a tap on the button. OnOpen does everything:
 * it wires the button, fills the head and the description, and hands the count label to follow.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { skinned } from '../../../engine/ui/skin';
import { descriptionOf, itemDescription, namedHead, showLevel, tipWidth } from '../../../shared/items/itemParts';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { showItemName } from '../../../ui/widgets/item/itemColors';

const ItemAuctionTipsSkin = popupSkin(
  'ItemAuctionTipsSkin',
  { title: '物品', width: tipWidth + 64 },
  namedHead,
  itemDescription,
  button('btnUse', { label: '使用', minWidth: 200 }),
);

/** Describes something of the bag, and uses one of it. */
export class ItemAuctionTipsWin extends skinned(PopupView, ItemAuctionTipsSkin) {
  override OnOpen(store = 0, itemId = 0): void {
    super.OnOpen();
    const item = GG.GetItem(itemId);
    this.AddClick(this.btnUse, () => {
      // Stays open when sendUseItem answers with a falsy value.
      if (GG.UserBag.sendUseItem(itemId, 1)) this.CloseSelf();
    });
    this.icon.setDataByConfig(item);
    showItemName(this.lbName, item);
    this.follow(() => {
      // Counts the entry found under this store, and shows 0 when there is none.
      this.lbCount.text = `数量：${GG.UserBag.getItemByType(store, itemId)?.count ?? 0}`;
    });
    showLevel(this.lbLevel, 0);
    this.lbDesc.textFlow = descriptionOf(item?.desc);
  }
}
