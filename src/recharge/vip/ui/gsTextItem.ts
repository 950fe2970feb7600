import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';

const gsTextListItem = skin(
  'gsTextListItem',
  { minHeight: 34 },
  image({ source: 'vip_point', x: 0, y: 9, width: 14, height: 14 }),
  label('lbText', { look: 'body', size: 20, left: 24, right: 0, top: 4, bottom: 4 }),
);

/** A line of rich text among others. */
export class gsTextItem extends skinned(ItemRenderer<string>, gsTextListItem) {
  protected override dataChanged(): void {
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(this.data);
  }
}

/** The lines of a text in a table. */
export const linesOf = (text: string | undefined, separator = '\n'): string[] => text?.split(separator) ?? [];
