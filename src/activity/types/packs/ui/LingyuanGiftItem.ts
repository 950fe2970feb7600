/*
 * Draws a pack's tab from two stacked pictures, one for each look. Choosing the tab swaps which is
 * visible.
 */
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';

const LingyuanGiftItemSkin = skin(
  'LingyuanGiftItemSkin',
  { width: 220, height: 72 },
  image('imgUsual', whole),
  image('imgChosen', { ...whole, visible: false }),
).withStates({ selected: { imgUsual: { visible: false }, imgChosen: { visible: true } } });

/** The tab of a pack that pays back. */
export class LingyuanGiftItem extends skinned(ItemRenderer<{ title: string }>, LingyuanGiftItemSkin) {
  protected override dataChanged(): void {
    // Both pictures are set up front, so the change of state needs no new data. A title `a` gives
    // `a1` and `a2`.
    this.imgUsual.source = `${this.data.title}1`;
    this.imgChosen.source = `${this.data.title}2`;
  }
}
