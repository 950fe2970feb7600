/*
 * Draws one category of recipes as a row with its name, in another picture and in gold while it is
 * selected, and a red dot. The dot is worked out in `dataChanged`, so a change in the bag shows
 * only once that runs again.
 */
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import type { RecipeCategoryRow } from '../tables';

const ForgeComposeTypeItem4 = skin(
  'ForgeComposeTypeItem4',
  { width: 164, height: 72 },
  image('imgBg', { source: pictures.row, ...whole }),
  label('lbName', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: 0, top: -4 }),
).withStates({ selected: { imgBg: { source: pictures.rowChosen }, lbName: { textColor: Color.Gold } } });

/** A category of recipes, and the kind of composing to which it belongs. */
export interface Category {
  row: RecipeCategoryRow;
  kind: number;
}

export class ForgeComposeHeroType4Item extends skinned(ItemRenderer<Category>, ForgeComposeTypeItem4) {
  protected override dataChanged(): void {
    const { row, kind } = this.data;
    this.lbName.text = row.name;
    // A row knows its `type2` and `type3` but not its kind, which is why the kind travels beside
    // it in the data.
    this.redPoint.visible = GG.ForgeModel.isRedSmallType(kind, row.type2, row.type3);
  }
}
