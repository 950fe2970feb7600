/*
 * Shows one star in the list of possible materials, with its level and a sign for whether it is
 * chosen.
 */
import { skin, skinned } from '../../../engine/ui/skin';
import type { ItemData } from '../../../shared/items/ItemData';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { jiangXingBagItem } from './JiangXingBagItem';

/**
 * The choice is handed in with the star; the item does not keep or change it.
 */
export interface Choice {
  star: ItemData;
  isChosen: boolean;
}

/**
 * Touches go to the item as a whole, not to the star inside it.
 */
const JXStrengthAddMaterialItemSkin = skin(
  'JXStrengthAddMaterialItemSkin',
  { width: 110, height: 164, touchChildren: false },
  jiangXingBagItem('star'),
);

/** A star that can be used up. */
export class JXStrengthAddMaterialItem extends skinned(ItemRenderer<Choice>, JXStrengthAddMaterialItemSkin) {
  protected override dataChanged(): void {
    const { star, isChosen } = this.data;
    this.star.data = star;
    this.star.labLv.text = `Lv.${star.level}`;
    this.star.showSelect(isChosen);
  }
}
