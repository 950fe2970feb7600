import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import type { ThemeBoxRow } from '../tables';

export const boxWidth = 80;
const pictures = 4;

const SevenDayBoxSkin = skin(
  'SevenDayBoxSkin',
  { width: boxWidth, height: 132, touchChildren: false },
  image('imgBox', { width: boxWidth, height: 76 }),
  label('lbNumber', { look: 'number', horizontalCenter: 0, y: 108, wordWrap: false }),
  redPoint({ right: 0, top: 0 }),
);

/** A box over the bar of finished tasks. */
export class SevenDayBoxItem extends skinned(ItemRenderer<ThemeBoxRow>, SevenDayBoxSkin) {
  protected override dataChanged(): void {
    const { number, order } = this.data;
    this.imgBox.source = `ui_qrzt_bx${Math.min(order, pictures)}`;
    this.lbNumber.text = String(number);
    this.redPoint.visible = GG.SevenDayThemeModel.boxRedPoint(order - 1);
  }
}
