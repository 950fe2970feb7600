import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import type { NewHandbookTypeInfo } from '../NewHandbookTypeInfo';

const NewHandbookTypeItemSkin = skin(
  'NewHandbookTypeItemSkin',
  { width: 160, height: 64 },
  image('background', { source: pictures.tab, ...whole }),
  label('labName', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: 0, top: 0 }),
).withStates({ selected: { background: { source: pictures.tabChosen } } });

/** A tab that chooses a type of cards. */
export class NewHandbookTypeItem extends skinned(ItemRenderer<NewHandbookTypeInfo>, NewHandbookTypeItemSkin) {
  protected override dataChanged(): void {
    this.labName.text = this.data.GetName();
    this.redPoint.visible = this.data.IsRed();
  }
}
