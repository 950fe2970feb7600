/*
 * Draws the tab of an assistance pack: a picture that depends on whether the tab is chosen, and a
 * red point while the model reports a reward for its quality and type.
 */
import { GG } from '../../../../core/registry/GG';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../../ui/framework/skinParts';
import type { AssistancePartRow } from '../tables';

const PetBagTabItemSkin = skin(
  'PetBagTabItemSkin',
  { width: 140, height: 64 },
  image('iconDisplay', { width: 140, height: 64 }),
  redPoint({ right: 2, top: 0 }),
);

/** The tab of a pack. */
export class PetBagTabItem extends skinned(ItemRenderer<AssistancePartRow>, PetBagTabItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { index, type } = this.data;
    this.redPoint.visible = GG.PetBagModel.hasRewardByType(index, type);
    // New data alone may leave the state as it was, so the picture, which is set in getSkinState,
    // has to be asked for again.
    this.invalidateState();
  }

  /** The picture has a second version for the chosen one. */
  protected override getSkinState(): string | undefined {
    // The pictures differ in their last digit: a tab `x` shows `x1` when chosen and `x2`
    // otherwise.
    const { tab } = this.data ?? {};
    this.iconDisplay.source = tab ? `${tab}${this.selected ? 1 : 2}` : '';
    return super.getSkinState();
  }
}
