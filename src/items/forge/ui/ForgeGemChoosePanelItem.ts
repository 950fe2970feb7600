/*
 * Draws one gem with its icon, name, number and power, and either a button to insert it or a note
 * that it is worn. Which of the two appears depends only on whether the choice carries an action.
 * The row itself sends nothing; a click just runs that action.
 */
import { ItemConfig } from '../../../config/ItemConfig';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { showItemName } from '../../../ui/widgets/item/itemColors';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';

const ForgeGemChooseItemSkin = skin(
  'ForgeGemChooseItemSkin',
  { height: 120 },
  image({ source: pictures.row, ...whole }),
  row(
    { gap: 18, left: 14, verticalCenter: 0, align: 'center' },
    itemBaseNotName('icon'),
    column({ gap: 6, width: 250 }, label('lbName', { look: 'heading' }), label('lbCount'), label('lbPower')),
  ),
  button('btnInsert', { label: '镶嵌', width: 140, right: 14, verticalCenter: 0 }),
  label('lbWorn', { text: '已镶嵌', look: 'note', right: 50, verticalCenter: 0, wordWrap: false }),
);

/** A gem that fits the socket, with what happens when it is chosen; nothing for the one that is there. */
export interface GemChoice {
  id: number;
  count: number;
  insert?: () => void;
}

export class ForgeGemChoosePanelItem extends skinned(ItemRenderer<GemChoice>, ForgeGemChooseItemSkin) {
  protected override addEvents(): void {
    // `data` is read at the click, so a row that has been given another gem runs the action of
    // that gem.
    this.AddClick(this.btnInsert, () => this.data.insert?.());
  }

  protected override dataChanged(): void {
    const { id, count, insert } = this.data;
    const gem = GG.GetItem(id);
    this.icon.data = id;
    showItemName(this.lbName, gem);
    this.lbCount.text = `拥有数量：${count}`;
    // An id that the gem table lacks passes undefined on to the score instead of failing at
    // `attrs`.
    this.lbPower.text = `战斗力：${ItemConfig.CalcAttrScoreValue(GG.Config.GemConfig[id]?.attrs)}`;
    // The button and the note share the right side, so exactly one of them is visible.
    this.btnInsert.visible = insert !== undefined;
    this.lbWorn.visible = !insert;
  }
}
