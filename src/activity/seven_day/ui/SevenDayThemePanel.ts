import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { pictures } from '../../../engine/ui/theme';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import type { ThemeTaskRow } from '../tables';
import { entriesOf, reachOf } from '../themeRules';
import { boxWidth, SevenDayBoxItem } from './SevenDayBoxItem';
import { SevenDayItem } from './SevenDayItem';
import { SevenDayTabItem } from './SevenDayTabItem';
import { SevenDayThemeItem } from './SevenDayThemeItem';

const width = 628;
const barWidth = width - boxWidth / 2;
const rowHeight = 141;
const days = 7;

const SevenDayThemeSkin = popupSkin(
  'SevenDayThemeSkin',
  { title: '七日目标', width: 692, height: 974 },
  group(
    { width, height: 870 },
    label('lbCount', { look: 'body', wordWrap: false }),
    label('lbTime', { look: 'body', right: 0, wordWrap: false }),
    image({ source: pictures.barTrack, y: 116, width: barWidth, height: 22 }),
    image('imgBar', { source: pictures.barYellow, y: 119, height: 16 }),
    group('boxes', { y: 36, width, height: 132 }),
    row('dayItems', { y: 178, gap: 4 }),
    tabBar('tabs', { itemRenderer: SevenDayTabItem, gap: 6, y: 300 }),
    scroller(
      'taskView',
      { y: 368, width, height: 3.25 * rowHeight },
      list('tasks', { gap: 0, itemRenderer: SevenDayThemeItem }),
    ),
    button('btnUp', { skinName: 'UpButtonSkin', x: 236, bottom: 0 }),
    button('btnDown', { skinName: 'DownButtonSkin', x: 328, bottom: 0 }),
  ),
);

/** Tasks and packages of the first seven days, and boxes for all tasks together. */
export class SevenDayThemePanel extends skinned(PopupView, SevenDayThemeSkin) {
  /** Both count from 0. */
  private _day = 0;
  private _page = 0;
  private readonly _arrows = new ListLRBtnCtrl(this.tasks, this.btnUp, this.btnDown, rowHeight, false);

  override OnOpen(): void {
    super.OnOpen();
    this._page = 0;
    this._day = Math.min(GG.SevenDayThemeModel.curDay, days) - 1;
    this._makeDays();
    this._makeBoxes();
    this.AddItemClick(this.tabs, ({ itemIndex }: ListItemEvent) => {
      if (itemIndex === this._page) return;
      this._page = itemIndex;
      this._showFromTop();
    });
    this.observe(MessageDef.SEVENDAY_THEME_INFO, this._closeOnceOver);
    this.follow(this._refresh);
  }

  private _closeOnceOver(): void {
    if (!GG.SevenDayThemeModel.days[this._day]) this.CloseSelf();
  }

  private _makeDays(): void {
    this.dayItems.removeChildren();
    GG.SevenDayThemeModel.days.forEach(([first], day) => {
      const item = new SevenDayItem();
      item.setInfo(day + 1, first?.icon ?? '', false, false);
      this.dayItems.addChild(item);
      this.AddClick(item, () => this._choose(day));
    });
  }

  private _makeBoxes(): void {
    this.boxes.removeChildren();
    GG.SevenDayThemeModel.boxes.forEach((box, at) => {
      const item = new SevenDayBoxItem();
      item.x = this._placeOf(at) - boxWidth / 2;
      item.data = box;
      this.boxes.addChild(item);
      this.AddClick(item, () => GG.ViewManager.open('SevenDayPreviewPanel', box));
    });
  }

  /** Where the middle of a box stands over the bar. */
  private _placeOf(box: number): number {
    return ((box + 1) * barWidth) / GG.SevenDayThemeModel.boxes.length;
  }

  private _choose(day: number): void {
    if (day >= GG.SevenDayThemeModel.curDay) {
      GG.UserTips.InfoTip(GG.Config.WeekActiveBaseConfig.tips1);
      return;
    }
    this._day = day;
    this._showFromTop();
  }

  private _showFromTop(): void {
    this.taskView.stopAnimation();
    this.tasks.scrollV = 0;
    this.follow(this._refresh);
  }

  private _refresh(): void {
    const theme = GG.SevenDayThemeModel;
    const rows = theme.days[this._day];
    if (!rows) return;
    this._showTasks(rows);
    this._showDays();
    this._showBoxes();
    const left =
      (GameServer.dayEndTime ?? 0) - GameServer.serverTimeMilli + (days - theme.curDay) * DateUtils.MS_PER_DAY;
    this.lbTime.text = `剩余时间：${DateUtils.format_12(left, 4)}`;
  }

  private _showTasks(rows: readonly ThemeTaskRow[]): void {
    const tasks = GG.SevenDayThemeModel.taskDic.get(this._day);
    const ofPage = rows.filter(({ themepage }) => themepage === this._page + 1);
    this.tasks.dataProvider = tasks ? entriesOf(ofPage, tasks) : [];
    this._arrows.OnRefresh();
    const last = Math.max(...rows.map(({ themepage }) => themepage));
    this.tabs.dataProvider = Array.from({ length: last }, (_, page) =>
      rows.find(({ themepage }) => themepage === page + 1),
    );
    this.tabs.selectedIndex = this._page;
  }

  private _showDays(): void {
    const theme = GG.SevenDayThemeModel;
    this.dayItems.children.forEach((item, day) => {
      if (!(item instanceof SevenDayItem)) return;
      item.selected = day === this._day;
      item.filters = day < theme.curDay ? null : Color.grayFilters;
      item.RefreshState(theme.dayCanGet(day), theme.dayHasGet(day));
    });
  }

  private _showBoxes(): void {
    const { boxes, finishCnt } = GG.SevenDayThemeModel;
    const numbers = boxes.map(({ number }) => number);
    this.lbCount.text = `已完成任务：${finishCnt}`;
    this.imgBar.width = reachOf(
      finishCnt,
      numbers,
      numbers.map((_, at) => this._placeOf(at)),
    );
    this.imgBar.visible = this.imgBar.width > 0;
  }
}
