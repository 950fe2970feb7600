import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';

/** A text of the calendar; without a colour it is white. */
export interface CalendarCell {
  nameStr: string;
  txtColor?: number;
}

const CalendarCellSkin = skin(
  'CalendarCellSkin',
  { width: 86, height: 92 },
  image({ source: 'ui_rc_gezi', ...whole }),
  label('labText', { left: 2, right: 2, verticalCenter: 0, size: 19, textAlign: 'center', lineSpacing: 4 }),
);

export class ActPreviewItem extends skinned(ItemRenderer<CalendarCell>, CalendarCellSkin) {
  protected override dataChanged(): void {
    this.labText.text = this.data.nameStr;
    this.labText.textColor = this.data.txtColor ?? Color.White;
  }
}
