/*
 * Draws one piece of the bag as a row and leaves two things to its subclasses: the text of the
 * note and what the button does. Whenever the row is given data, icon, name and note are filled
 * again from it, so nothing of the former piece stays in them.
 */
import { button } from '../../../engine/ui/Button';
import { column } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { ItemData } from '../../../shared/items/ItemData';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { away, whole } from '../../../ui/framework/skinParts';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const PieceRowSkin = skin(
  'PieceRowSkin',
  { width: 540, height: 126 },
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('icon', { x: 16, verticalCenter: 0 }),
  column(
    { x: 124, verticalCenter: 0, gap: 6 },
    label('labName', { width: 230 }),
    label('labNote', { look: 'note', wordWrap: false }),
    generalStarLevel('stars', { height: 24, scaleX: 0.7, scaleY: 0.7, ...away }),
  ),
  button('btnTake', { right: 16, verticalCenter: 0, width: 150, height: 66 }),
);

/** A piece of the bag with its name, something about it, and a button to take it. A tap on its icon describes it. */
export abstract class PieceRow extends skinned(ItemRenderer<ItemData>, PieceRowSkin) {
  protected override addEvents(): void {
    // The piece is read at the tap and not when the handler is bound, so a row that has since been
    // given another piece takes the one it shows now.
    this.AddClick(this.btnTake, () => this.take(this.data));
  }

  protected override dataChanged(): void {
    const { name, quality } = this.data.itemConfig;
    this.icon.data = this.data;
    this.labName.text = name;
    ItemBase.SetColor(this.labName, quality);
    this.labNote.text = this.noteOn(this.data);
  }

  /** The stars that it has gained. */
  protected showStars(star: number): void {
    // Not called from here: a subclass that wants stars calls it from its own dataChanged, and
    // with 0 as well, or the row would keep the stars of the piece it showed before.
    this.stars.StarLv = star;
    UIHelper.SetVisible(this.stars, star > 0);
  }

  /**
   * Hook: the second line of the row. It is asked for on each change of data, and its label does
   * not wrap, so the text has to be short.
   */
  protected abstract noteOn(piece: ItemData): string;
  /** Hook: the player wants this one. */
  protected abstract take(piece: ItemData): void;
}
