import type { Image } from '../../../engine/ui/Image';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';

const SkinStarItemSkin = skin(
  'SkinStarItemSkin',
  { width: 34, height: 34 },
  image('imgStar1', { width: 34, height: 34 }),
);

/** One star of a skin. */
export class ComStarItem extends skinned(ItemRenderer, SkinStarItemSkin) {
  ShowStarImg(isShown: boolean): void {
    this.imgStar1.visible = isShown;
  }

  SetStarImg(picture: Image['source']): void {
    this.imgStar1.source = picture;
  }
}

export const comStarItem = part(ComStarItem);

const slots = 5;

/**
 * The star level that each of the five slots stands for; 0 for an empty one. Beyond five stars the newest level fills
 * the slots anew from the left.
 */
export function starSlots(level: number): number[] {
  const rounds = Math.max(0, Math.floor((level - 1) / slots));
  return Array.from({ length: slots }, (_, index) => {
    const newest = slots * rounds + index + 1;
    return newest <= level ? newest : Math.max(0, newest - slots);
  });
}
