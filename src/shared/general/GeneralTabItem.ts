/*
 * Draws one camp as a tab, with the camp's icon beside its name and a red dot in the corner. The
 * skin's `selected` state swaps the backdrop, while `dataChanged` asks the camp itself for icon
 * and name.
 */
import { row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import type { GeneralCampInfo } from '../../general/GeneralCampInfo';
import { redPoint, whole } from '../../ui/framework/skinParts';
import { PictureTab } from '../../ui/widgets/lists/PictureTab';
import { UIHelper } from '../../ui/widgets/UIHelper';

const GeneralTabItemSkin = skin(
  'GeneralTabItemSkin',
  { width: 112, height: 60 },
  image('background', { source: pictures.tab, ...whole }),
  row(
    { gap: 4, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
    image('imgCamp', { width: 30, height: 30 }),
    label('labName', { look: 'button', wordWrap: false }),
  ),
  redPoint({ right: 0, top: -4 }),
).withStates({ selected: { background: { source: pictures.tabChosen } } });

/** A tab that chooses a camp: `tabBar('tabBar', { itemRenderer: GeneralTabItem })`. */
export class GeneralTabItem extends skinned(PictureTab<GeneralCampInfo>, GeneralTabItemSkin) {
  protected override dataChanged(): void {
    // The icon depends on the selection, so it goes stale unless this runs again when `selected`
    // changes.
    const icon = this.data.GetBtnIcon(this.selected);
    this.imgCamp.source = icon;
    // An empty icon hides the image and leaves the name alone.
    UIHelper.SetVisible(this.imgCamp, icon !== '');
    this.labName.text = this.data.GetName();
  }
}
