import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { ActPreviewItem, type CalendarCell } from './ActPreviewItem';

export interface CalendarDay {
  isToday: boolean;
  cells: readonly CalendarCell[];
}

const ActDayTabSkin = skin(
  'ActDayTabSkin',
  { width: 86 },
  image('imgToday', { source: 'ui_rc_jinri', left: 0, right: 0, top: 0, height: 60 }),
  label('labDay', { look: 'heading', size: 22, horizontalCenter: 0, y: 18, wordWrap: false }),
  list('cells', { itemRenderer: ActPreviewItem, gap: 0, y: 60 }),
);

const names = ['星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期日'];

/** A day of the calendar, by its place from Monday to Sunday. */
export class DailyActItem extends skinned(ItemRenderer<CalendarDay>, ActDayTabSkin) {
  protected override dataChanged(): void {
    this.labDay.text = names[this.itemIndex] ?? '';
    this.imgToday.visible = this.data.isToday;
    this.cells.dataProvider = this.data.cells;
  }
}
