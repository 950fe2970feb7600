/*
 * Shows a list of previews in a popup, used for the skills of a card and for the gifts of its
 * runes. The caller passes title and rows when it opens the view, and each item turns the markup
 * of its row into coloured text. Nothing is worked out here: whether a row is active has been
 * decided by the caller.
 */
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import type { Preview } from '../baguaTexts';

/**
 * No height is set, as descriptions differ in length. Their width of 524 is the 560 of the item
 * less 18 on either side, so these numbers must change together.
 */
const BaGuaPPreItemSkin = skin(
  'BaGuaPPreItemSkin',
  { width: 560 },
  image({ source: pictures.row, ...whole }),
  column(
    { left: 18, right: 18, top: 12, bottom: 12, gap: 8 },
    label('labName', { look: 'heading' }),
    label('labDes', { width: 524, lineSpacing: 4 }),
  ),
);

/** Something that a card gives when it has come far enough. */
class BaGuaPPreItem extends skinned(ItemRenderer<Preview>, BaGuaPPreItemSkin) {
  protected override dataChanged(): void {
    const { name, des, isAct } = this.data;
    this.labName.textFlow = TextFlowMaker.generateTextFlow(name);
    // The colour of text after a coloured part.
    this.labDes.textColor = isAct ? Color.GreenColor : Color.White1Color;
    this.labDes.textFlow = TextFlowMaker.generateTextFlow(des);
  }
}

/**
 * The scroller is 568 wide to hold an item of 560 and the padding of 4 on both sides.
 */
const BaGuaPSkillPreSkin = popupSkin(
  'BaGuaPSkillPreSkin',
  { title: '预览', width: 640 },
  scroller({ width: 568, maxHeight: 520 }, list('list', { itemRenderer: BaGuaPPreItem, gap: 8, padding: 4 })),
);

/** What a card will be able to do; green what it gives already. */
export class BaGuaPSkillPrePanel extends skinned(PopupView, BaGuaPSkillPreSkin) {
  /**
   * The defaults let the view open without arguments, with the title of the skin and an empty
   * list. `previewSkills` can also pass an empty list.
   */
  override OnOpen(title = '预览', rows: readonly Preview[] = []): void {
    super.OnOpen();
    this.commonDialog.title = title;
    this.list.dataProvider = rows;
  }
}
