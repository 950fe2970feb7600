/*
 * Draws one tab of a bar from its row: the row's tab name as text, and a red point that depends on
 * what PetBagModel says about the row's id. Both are set when the row changes, while being
 * selected only swaps the background picture through the skin's state.
 */
import { GG } from '../../../../core/registry/GG';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import { wideningText } from '../../../../ui/framework/tabItems';
import type { StarPartRow } from '../tables';

const PetUpLvBagTabItemSkin = skin(
  'PetUpLvBagTabItemSkin',
  { minWidth: 140, height: 62 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  wideningText,
  redPoint({ right: 2, top: 0 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** The tab of a pack. */
export class PetUpLvBagTabItem extends skinned(ItemRenderer<StarPartRow>, PetUpLvBagTabItemSkin) {
  protected override dataChanged(): void {
    // Without a row the tab keeps what it showed before.
    if (!this.data) return;
    const { id, tabname = '' } = this.data;
    const { PetBagModel: model } = GG;
    this.labelDisplay.text = tabname;
    // Both must hold; the second question is not asked when the first finds nothing.
    this.redPoint.visible = Boolean(model.getBuyUpLvBag(id)) && model.hasUpLvBagGetRward(id);
  }
}
