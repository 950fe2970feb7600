/*
 * Draws the picture for a camp number, and lays a second one over it while the item is selected.
 * The skin's selected state does the latter, so the class has no code for it.
 */
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';

const pictures = ['shu', 'wu', 'wei', 'qun', 'shen'].map((camp) => `ui_wjzm_guojia_${camp}`);

const VLMLCampBtnSkin = skin(
  'VLMLCampBtnSkin',
  { width: 120, height: 150 },
  image('imgCamp', whole),
  image('imgChosen', { source: 'ui_wjzm_guojia_xuan', ...whole, visible: false }),
).withStates({ selected: { imgChosen: { visible: true } } });

/** The flag of a camp, by its number from 1; the chosen one shines. */
export class VLMLCampBtnItem extends skinned(ItemRenderer<number>, VLMLCampBtnSkin) {
  protected override dataChanged(): void {
    // Numbers start at 1: 1 gives shu and 5 gives shen. For 0 or 6 there is no entry, and the
    // empty source replaces the picture of the data before.
    this.imgCamp.source = pictures[this.data - 1] ?? '';
  }
}
