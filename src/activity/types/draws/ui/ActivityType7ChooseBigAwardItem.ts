import type { Cost } from '../../../../core/checks/Checker';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

const ActivityType7ChooseBigAwardItemSkin = skin(
  'ActivityType7ChooseBigAwardItemSkin',
  { width: 90, height: 90, touchChildren: false },
  itemBaseNotName('item'),
  image('imgOther', { source: pictures.box, width: 30, height: 30, right: 2, top: 2 }),
  image('imgTick', { source: pictures.tick, width: 46, height: 46, right: -4, top: -8 }),
);

export interface Choice {
  item: Cost;
  isChosen: boolean;
}

/** One of the rewards to choose from. */
export class ActivityType7ChooseBigAwardItem extends skinned(
  ItemRenderer<Choice>,
  ActivityType7ChooseBigAwardItemSkin,
) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { item, isChosen } = this.data;
    this.item.data = item;
    this.imgTick.visible = isChosen;
    this.imgOther.visible = !isChosen;
  }
}
