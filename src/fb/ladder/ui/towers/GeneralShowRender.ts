/*
 * Draws one general as a small figure in a row; TowerPanel uses it for the enemies of the current
 * floor.
 */
import { skin, skinned } from '../../../../engine/ui/skin';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';

const BookTowerModelSkin = skin(
  'BookTowerModelSkin',
  { width: 122, height: 190, touchEnabled: false },
  generalShowPanel('figure', { x: 61, y: 176, scaleX: 0.56, scaleY: 0.56 }),
);

/** A general who holds a floor, by his kind. */
export class GeneralShowRender extends skinned(ItemRenderer<number>, BookTowerModelSkin) {
  /**
   * The data is the bare id of the general, not an object, so the list takes a plain array of
   * numbers.
   */
  protected override dataChanged(): void {
    this.figure.SetUpdateGeneralId(this.data);
  }
}
