/*
 * Draws one tier of gazing and lights it when it is next. `dataChanged` sets only the pictures and
 * `SetSelect` only light and opacity, so neither undoes the other, whichever comes first.
 */
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';

/** Names in the pictures, by tier. */
const colors = ['lv', 'lan', 'zi', 'cheng', 'hong'];

const StarItem = skin(
  'StarItem',
  { width: 128, height: 160, touchEnabled: false },
  image('imgLight', { source: 'ui_jx_guang', width: 128, height: 128, visible: false }),
  image('imgStar', { x: 14, y: 14, width: 100, height: 100 }),
  image('imgName', { horizontalCenter: 0, y: 122 }),
);

/** A tier of gazing, from 1 to 5. */
export class StarSeeItem extends skinned(ItemRenderer<number>, StarItem) {
  /** The next gaze has this tier. */
  SetSelect(isOn: boolean): void {
    this.imgLight.visible = isOn;
    this.imgStar.alpha = isOn ? 1 : 0.55;
  }

  protected override dataChanged(): void {
    // Tiers count from 1 and the array from 0: tier 3 gives `zi`, hence `ui_jx_zi` and
    // `ui_jx_zixing`.
    const color = colors[this.data - 1];
    this.imgStar.source = `ui_jx_${color}`;
    this.imgName.source = `ui_jx_${color}xing`;
  }
}

export const starSeeItem = part(StarSeeItem);
