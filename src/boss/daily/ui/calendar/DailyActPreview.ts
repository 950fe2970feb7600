import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { list, rowList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { BaseView } from '../../../../ui/framework/BaseView';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { panel } from '../../../../ui/widgets/small/panel';
import type { WeekRow } from '../../tables';
import { ActPreviewItem, type CalendarCell } from './ActPreviewItem';
import { type CalendarDay, DailyActItem } from './DailyActItem';

const DailyActPreviewSkin = pageSkin(
  'DailyActPreviewSkin',
  panel(
    'ground',
    { x: 6, y: 10, width: 708 },
    label({ text: '时间', look: 'heading', x: 8, y: 32, width: 86, textAlign: 'center', size: 22 }),
    list('timeList', { itemRenderer: ActPreviewItem, gap: 0, x: 8, y: 74 }),
    rowList('dayList', { itemRenderer: DailyActItem, gap: 0, x: 94, y: 14 }),
  ),
);

const [headHeight, cellHeight, edge] = [74, 92, 16];
const [todaysColor, othersColor] = [0xffe957, 0xf7f4c0];

/** What happens on the days of a week, and when. */
export class DailyActPreview extends skinned(BaseView, DailyActPreviewSkin) {
  static override ICON = 'rc_hdzl';
  static override TITLE = '日常';

  override OnOpen(): void {
    this.follow(this._show);
  }

  private _show(): void {
    const rows = rowsOf(GG.Config.DailyViewConfig);
    const today = DateUtils.GetDay(new Date(GameServer.serverTimeMilli));
    const cells = (day: number): CalendarCell[] =>
      rows.map((row: WeekRow) => ({
        nameStr: row[`day${day}`] ?? '',
        txtColor: day === today ? todaysColor : othersColor,
      }));
    const days = Array.from(
      { length: 7 },
      (_, at): CalendarDay => ({ isToday: at + 1 === today, cells: cells(at + 1) }),
    );
    this.ground.height = headHeight + cellHeight * rows.length + edge;
    this.timeList.dataProvider = new ArrayCollection<CalendarCell>(rows.map(({ time }) => ({ nameStr: time })));
    this.dayList.dataProvider = days;
  }
}
