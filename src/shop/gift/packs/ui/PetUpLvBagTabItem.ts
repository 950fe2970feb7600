import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import type { StarPartRow } from '../tables';

const PetUpLvBagTabItemSkin = skin(
  'PetUpLvBagTabItemSkin',
  { width: 140, height: 62 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: 2, top: 0 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** The tab of a pack. */
export class PetUpLvBagTabItem extends skinned(ItemRenderer<StarPartRow>, PetUpLvBagTabItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, tabname = '' } = this.data;
    const { PetBagModel: model } = GG;
    this.labelDisplay.text = tabname;
    this.redPoint.visible = Boolean(model.getBuyUpLvBag(id)) && model.hasUpLvBagGetRward(id);
  }
}
