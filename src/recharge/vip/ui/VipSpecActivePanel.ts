/*
 * Tells the player that a privilege gift is now active, with its icon, name and rewards. The gift
 * arrives as the argument of OnOpen and is not kept.
 */
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import type { PrivilegeGiftRow } from '../tables';

const VipSpecActiveSkin = popupSkin(
  'VipSpecActiveSkin',
  { title: '特权激活', gap: 20 },
  image('icon', { width: 150, height: 150 }),
  label('lbName', { look: 'heading', wordWrap: false }),
  rowList('itemList', { itemRenderer: ItemBase, gap: 14 }),
);

/** The privileges of a gift have begun. */
export class VipSpecActivePanel extends skinned(PopupView, VipSpecActiveSkin) {
  /**
   * False without a gift. OnOpen checks again and then leaves icon, name and list unfilled.
   */
  static openCheck = (gift?: PrivilegeGiftRow): boolean => gift !== undefined;

  override readonly showsGains = true;

  override OnOpen(gift?: PrivilegeGiftRow): void {
    super.OnOpen();
    if (!gift) return;
    const { type, reward, decone } = gift;
    // The type ends the picture's name, so type 2 shows ui_tq_icon2.
    this.icon.source = `ui_tq_icon${type}`;
    // The name and the green word go through the maker as one text, so marks inside decone are
    // read as well.
    this.lbName.textFlow = TextFlowMaker.generateTextFlow(`${decone}|C:0x66d266&T:已激活|`);
    this.itemList.dataProvider = reward;
  }
}
