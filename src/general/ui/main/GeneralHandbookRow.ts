/*
 * Draws one line of a list that mixes two kinds of data: a heading picture, or up to four cards.
 * The skin makes the picture and the cards once, and each change of data shows the one and hides
 * the other, so the same row object can take either kind in turn.
 */
import { row } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import {
  type GeneralHandbookHeadItem,
  generalHandbookHeadItem,
  type HandbookCell,
} from '../../../shared/general/GeneralHandbookHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/** Cards in a row. */
export const columns = 4;

/** The heading of a quality, or some of its generals. */
export type HandbookRow = { title: string } | { cells: readonly HandbookCell[] };

const GeneralHandbookRowSkin = skin(
  'GeneralHandbookRowSkin',
  { width: 676 },
  image('imgTitle', { height: 44, horizontalCenter: 0, y: 10 }),
  row('gpCells', { gap: 12 }, ...Array.from({ length: columns }, () => generalHandbookHeadItem())),
);

export class GeneralHandbookRow extends skinned(ItemRenderer<HandbookRow>, GeneralHandbookRowSkin) {
  get cells(): readonly GeneralHandbookHeadItem[] {
    // The cast holds because the skin puts nothing but handbook head items into gpCells.
    return this.gpCells.children as GeneralHandbookHeadItem[];
  }

  protected override dataChanged(): void {
    const row = this.data;
    const isTitle = 'title' in row;
    UIHelper.SetVisible(this.imgTitle, isTitle);
    UIHelper.SetVisible(this.gpCells, !isTitle);
    if (isTitle) this.imgTitle.source = row.title;
    else
      this.cells.forEach((cell, index) => {
        // With 3 cells the cards 0 to 2 show and card 3 is hidden. The test below keeps a card
        // without a cell from being handed undefined.
        cell.visible = index < row.cells.length;
        if (row.cells[index]) cell.data = row.cells[index];
      });
  }
}
