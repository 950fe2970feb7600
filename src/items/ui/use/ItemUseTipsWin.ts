/*
 * The use dialog with a list of what a pack holds. Opening, counting and using are left to
 * UseDialog, whose declared parts this skin has to provide under the same names.
 */
import type { ItemConfig } from '../../../config/records';
import { skinned } from '../../../engine/ui/skin';
import { itemDescription, namedHead, tipWidth } from '../../../shared/items/itemParts';
import { popupSkin } from '../../../ui/framework/PopupView';
import { packContents } from '../PackContents';
import { chooseCount } from './ChooseCount';
import { UseDialog, useButton } from './UseDialog';

const ItemUseTipsSkin = popupSkin(
  'ItemUseTipsSkin',
  { title: '物品使用', width: tipWidth + 64 },
  namedHead,
  itemDescription,
  packContents('contents'),
  chooseCount('choice'),
  useButton,
);

/** Uses something that lies in the bag. */
export class ItemUseTipsWin extends skinned(UseDialog, ItemUseTipsSkin) {
  protected override describe(item: ItemConfig): void {
    // Fills the common parts first; the line after it adds the contents.
    super.describe(item);
    this.contents.show(item.view);
  }
}
