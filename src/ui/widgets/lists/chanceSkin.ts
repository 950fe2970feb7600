/*
 * Draws rows with the name of an item on the left and its rate on the right, and builds the popup
 * skin that lists them. Each row looks up its item by the id in the entry.
 */
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Chance } from '../../../shop/tables';
import { ItemRenderer } from '../../framework/ItemRenderer';
import { popupSkin } from '../../framework/PopupView';
import { whole } from '../../framework/skinParts';
import { showItemName } from '../item/itemColors';

/**
 * Shared by the row and the scroller, so that rows fill the list exactly.
 */
const width = 500;

const ChanceSkin = skin(
  'ChanceSkin',
  { width, height: 54 },
  image({ source: pictures.row, ...whole }),
  label('labName', { x: 24, verticalCenter: 0, maxWidth: 340, wordWrap: false }),
  label('labRate', { right: 24, verticalCenter: 0, wordWrap: false }),
);

class ChanceItem extends skinned(ItemRenderer<Chance>, ChanceSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    // An entry without a rate gives an empty text, not `undefined`.
    const [id, rate = ''] = this.data;
    const item = GG.GetItem(id);
    showItemName(this.labName, item);
    // An id for which no item is found shows no rate either.
    this.labRate.text = item ? rate : '';
  }
}

/** The skin of a popup that tells how likely each prize is: its `list` shows `Chance`s. */
export const chanceSkin = (name: string) =>
  popupSkin(
    name,
    { title: '概率预览' },
    scroller({ width, maxHeight: 680 }, list('list', { itemRenderer: ChanceItem, gap: 6 })),
  );
