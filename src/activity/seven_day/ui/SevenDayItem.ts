import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';

const SevenDayItemSkin = skin(
  'SevenDayItemSkin',
  { width: 86, height: 112, touchChildren: false },
  image('background', { source: pictures.tab, ...whole }),
  image('imgIcon', { width: 64, height: 64, horizontalCenter: 0, y: 8 }),
  label('lbDay', { look: 'number', horizontalCenter: 0, bottom: 8, wordWrap: false }),
  image('imgMark', { width: 84, height: 36, horizontalCenter: 0, y: 34 }),
).withStates({ selected: { background: { source: pictures.tabChosen } } });

/** The button of a day, which says whether something waits there. */
export class SevenDayItem extends skinned(ItemRenderer, SevenDayItemSkin) {
  /** The day counts from 1. */
  setInfo(day: number, icon: string, canGet: boolean, hasGet: boolean): void {
    this.lbDay.text = `第${CommonUtils.Int2String(day)}天`;
    this.imgIcon.source = icon;
    this.RefreshState(canGet, hasGet);
  }

  RefreshState(canGet: boolean, hasGet: boolean): void {
    this.imgMark.source = canGet ? 'ui_qrzt_klqb' : hasGet ? 'ui_qrzt_ylqb' : '';
  }
}
