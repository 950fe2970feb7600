/*
 * Two list items share one skin and one drawing function but differ in their data and in what a
 * tap opens. One holds a bare item id, the other a reward entry with id and count. Both pass the
 * id to `showKind`, which fills in picture, frame and name.
 */
import { itemPicture } from '../../../assets/itemPicture';
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';

const seeStarRewardItem = skin(
  'seeStarRewardItem',
  { width: 110, height: 138 },
  image({ source: 'ui_jx_kuangdi', width: 110, height: 110 }),
  image('imgIcon', { x: 19, y: 19, width: 72, height: 72 }),
  image('imgFrame', { width: 110, height: 110 }),
  label('labName', { look: 'number', horizontalCenter: 0, y: 112, wordWrap: false }),
);

/** A kind of star, by its item. */
export class RewardStarItem extends skinned(ItemRenderer<number>, seeStarRewardItem) {
  protected override addEvents(): void {
    // `data` is read at the tap, so the handler stays right when the item is given another star.
    this.AddClick(this, () => GG.ViewManager.open('JXTipsPanel', this.data));
  }

  protected override dataChanged(): void {
    showKind(this, this.data);
  }
}

/** What a gaze has brought. */
export class SeeStarItem extends skinned(ItemRenderer<RewardEntry>, seeStarRewardItem) {
  protected override addEvents(): void {
    // The count is not drawn on the item; it is only passed on to this window.
    this.AddClick(this, () => GG.ViewManager.open('ItemDetailedWin', 0, this.data.id, this.data.count));
  }

  protected override dataChanged(): void {
    showKind(this, this.data.id);
  }
}

function showKind({ imgIcon, imgFrame, labName }: RewardStarItem | SeeStarItem, id: number): void {
  // An id without an item gives quality 0 and no name instead of an error, so its frame is
  // `ui_jx_0`; quality 5 gives `ui_jx_5`.
  const { name, quality = 0 } = GG.GetItem(id) ?? {};
  imgIcon.source = itemPicture(id);
  imgFrame.source = `ui_jx_${quality}`;
  labName.text = name;
  ItemBase.SetColor(labName, quality);
}

export const rewardStarItem = part(RewardStarItem);
export const seeStarItem = part(SeeStarItem);
