/*
 * Shows one group of a recruiting preview: its title, the chance of the group if it has one, and
 * its items four to a line. All parts are set on each change of data, so nothing is left over from
 * the group that the row showed before.
 */
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import type { PreviewGroup } from '../../recruitPreview';

const VLMLGenrShowItemSkin = skin(
  'VLMLGenrShowItemSkin',
  { width: 596 },
  label('labTitle', { look: 'heading', x: 8, y: 6 }),
  label('labRate', { right: 8, y: 8 }),
  gridList('entries', {
    itemRenderer: ItemBase,
    columns: 4,
    horizontalGap: 28,
    verticalGap: 10,
    x: 8,
    y: 48,
  }),
);

/** Generals who are equally good, and how likely one of them comes. */
export class VLMLGenerShowItem extends skinned(ItemRenderer<PreviewGroup>, VLMLGenrShowItemSkin) {
  protected override dataChanged(): void {
    const { title, percent, entries } = this.data;
    this.labTitle.text = title;
    // Only undefined hides the chance; a group with 0 still reads 0%.
    this.labRate.visible = percent !== undefined;
    // The value is already in percent, so 2.5 reads 2.5%. It stands for the whole group, not for
    // each of its entries.
    this.labRate.textFlow = TextFlowMaker.generateTextFlow(`概率：${StringUtils.addColor(`${percent}%`, 0x58bc58)}`);
    this.entries.dataProvider = entries;
  }
}
