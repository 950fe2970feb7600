import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';

const GangButtonItemSkin = skin(
  'GangButtonItemSkin',
  { width: 160, height: 60 },
  image('background', { source: pictures.tab, ...whole }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
).withStates({ selected: { background: { source: pictures.tabChosen } } });

/** A button of a list that says what it leads to. */
export class GangButtonItem extends skinned(ItemRenderer<{ name: string }>, GangButtonItemSkin) {
  protected override dataChanged(): void {
    this.labelDisplay.text = this.data.name;
  }
}
