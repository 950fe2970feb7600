/*
 * The use dialog with a preview on top. UseDialog does the counting and sending; this class adds
 * the picture and its removal, and the skin supplies the parts that UseDialog declares.
 */
import type { ItemConfig } from '../../../config/records';
import { skinned } from '../../../engine/ui/skin';
import { itemDescription, namedHead, tipWidth } from '../../../shared/items/itemParts';
import { popupSkin } from '../../../ui/framework/PopupView';
import { unlockPreview } from '../UnlockPreview';
import { chooseCount } from './ChooseCount';
import { UseDialog, useButton } from './UseDialog';

const ItemUseTipsModelSkin = popupSkin(
  'ItemUseTipsModelSkin',
  { title: '物品使用', width: tipWidth + 64, gap: 18 },
  unlockPreview('preview'),
  namedHead,
  itemDescription,
  chooseCount('choice'),
  useButton,
);

/** The same for fragments, with a picture of the general that they make. */
export class ItemUseModelTipsWin extends skinned(UseDialog, ItemUseTipsModelSkin) {
  override OnClose(): void {
    // Clears what describe put into the preview.
    this.preview.clear();
  }

  protected override describe(item: ItemConfig): void {
    super.describe(item);
    // Runs only for an item found in the bag, because UseDialog skips describe otherwise.
    this.preview.show(item);
  }
}
