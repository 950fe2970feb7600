/*
 * Fills an item view for one equipment slot: a piece with its level in place of a count, or the
 * slot's grey default icon if there is none.
 */
import type { DeityEquipData } from '../../../actor/DeityEquipData';
import { ResDataPath } from '../../../assets/ResDataPath';
import { part, skinned } from '../../../engine/ui/skin';
import { ItemBase, ItemSkin } from '../../../ui/widgets/item/ItemBase';

/** One slot of the deity equipment. */
export class NewDeityEquipItem extends skinned(ItemBase, ItemSkin) {
  SetItemInfo(record: DeityEquipData | undefined, slot: number): void {
    const item = record?.item;
    // A record may exist without a piece; a `configID` of 0 counts as empty too.
    this.data = item?.configID ? item : undefined;
    this.isShowName(false);
    if (item?.configID) this.setCountName(`Lv.${item.itemConfig.level}`);
    else this.setItemImg(ResDataPath.GetEquipDefaultGreyIcon(slot));
  }
}

export const newDeityEquipItem = part(NewDeityEquipItem);
