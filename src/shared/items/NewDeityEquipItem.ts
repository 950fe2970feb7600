import type { DeityEquipData } from '../../actor/DeityEquipData';
import { ResDataPath } from '../../assets/ResDataPath';
import type { ItemConfig } from '../../config/records';
import { GG } from '../../core/registry/GG';
import { part, skinned } from '../../engine/ui/skin';
import { ItemBase, ItemSkin } from '../../ui/widgets/item/ItemBase';

/** One slot of the deity equipment: small among the others, or large with the name beneath. */
export class NewDeityEquipItem extends skinned(ItemBase, ItemSkin) {
  SetItemInfo(record: DeityEquipData | undefined, slot: number, isLarge = false): void {
    const { item, injectLevel = 0 } = record ?? {};
    this.data = item?.configID ? item : undefined;
    this.isShowName(isLarge && Boolean(item?.configID));
    if (!item?.configID) {
      this.setItemImg(ResDataPath.GetEquipDefaultGreyIcon(slot));
      return;
    }
    if (injectLevel > 0) this.itemIcon.setItemType(`${injectLevel}阶`);
    if (isLarge) this._describe(item.itemConfig);
    else {
      this.setCountName(`Lv.${item.itemConfig.level}`);
      // Without an infusion there is no rank to show.
      if (!injectLevel) this.itemIcon.SetQuality(0);
    }
  }

  /** Shows a piece that nobody wears yet. */
  SetItemConfigId(id: number): void {
    this.data = id;
    const item = GG.GetItem(id);
    this.isShowName(item !== undefined);
    if (item) this._describe(item);
  }

  /** A tap does not describe the piece any more. */
  UnshowDetail(): void {
    this.destruct();
  }

  ChooseItem(isChosen: boolean): void {
    this.itemIcon.setImgFrameVisible(isChosen);
  }

  IsItemRedPoint(isShown: boolean): void {
    this.IsShowRedPoint(isShown);
  }

  private _describe({ name, level, quality }: ItemConfig): void {
    this.setItemCount(false);
    this.nameTxt.text = `${name}\nLv.${level}`;
    this.nameTxt.textColor = ItemBase.GetColorByQuality(quality);
  }
}

export const newDeityEquipItem = part(NewDeityEquipItem);
