/*
 * Shows the training for one profession: a row of days, the tasks of the chosen day, and a button
 * for activating the profession once all rewards are taken. OnOpen settles the profession and the
 * day, then hands UpdateContent to follow. UpdateContent chooses between the task group and the
 * finished group, and fills the lists only when the tasks are shown. Choosing a day changes _day
 * and follows UpdateContent anew. The panel counts days from 0, the model and the tables from 1.
 */
import { roleFigure } from '../../../actor/ui/RoleFigure';
import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { ZhuanZhiConst } from '../ZhuanZhiConst';
import type { ZhuanZhiInfo } from '../ZhuanZhiInfo';
import { type TrainingDay, ZhuanZhiTaskButtonItem } from './ZhuanZhiTaskButtonItem';
import { ZhuanZhiTaskItem } from './ZhuanZhiTaskItem';

const ZhuanZhiTaskMainSkin = pageSkin(
  'ZhuanZhiTaskMainSkin',
  image({ source: 'ui_js_zhandi', x: 10, y: 16, width: 350, height: 400 }),
  roleFigure('figure', { x: 185, y: 370 }),
  image('imgIcon', { x: 400, y: 30, width: 96, height: 96 }),
  image('imgName', { x: 508, y: 50 }),
  panel(
    { x: 380, y: 140, width: 328, height: 170 },
    label('lbText', { left: 20, right: 20, verticalCenter: 0, lineSpacing: 8 }),
  ),
  dottedButton('btnPill', { label: '研修直升丹', x: 434, y: 330, width: 220 }),
  group(
    'gpTasks',
    { x: 12, y: 430, width: 696, height: 630 },
    scroller(
      { x: 4, width: 688, height: 70 },
      rowList('days', { itemRenderer: ZhuanZhiTaskButtonItem, gap: 11, padding: 5 }),
    ),
    scroller({ x: 8, y: 80, width: 680, height: 550 }, list('tasks', { itemRenderer: ZhuanZhiTaskItem, gap: 8 })),
  ),
  group(
    'gpDone',
    { x: 12, y: 430, width: 696, height: 630 },
    panel(
      { x: 0, y: 120, width: 696, height: 260 },
      label({ text: '研修圆满，可以激活职业了', look: 'heading', horizontalCenter: 0, y: 66 }),
      dottedButton('btnAct', { label: '激活职业', minWidth: 260, horizontalCenter: 0, y: 136 }),
    ),
  ),
);

/** The tasks that lead to a profession, day by day. */
export class ZhuanZhiTaskMainPanel extends skinned(BaseView, ZhuanZhiTaskMainSkin) {
  static override NAME = '转职任务';
  static override TITLE = '转职任务';
  static override ICON = 'wj_wjxx';
  static override TAG = TagType.ZZTASK;

  private _profession = 0;
  /** The selected day, from 0. */
  private _day = -1;

  override OnOpen(profession = 0): void {
    // A profession of 0 means that none was passed: the one from an earlier opening is kept, and
    // failing that the model is asked which training is open.
    this._profession = profession || this._profession || GG.ZhuanZhiModel.GetOpenTaskType();
    // On day 3 this selects index 2, so each opening starts at the current day, whatever was
    // chosen before.
    this._day = GG.ZhuanZhiModel.curTaskDay - 1;
    this.AddItemClick(this.days, this._choose);
    this.AddClick(this.btnPill, () => GG.ViewManager.open('ZhuanZhiHelicopterDanWin', this._profession));
    // The second argument sets activation apart from the plain rise in level that
    // ZhuanZhiUpgradeItem sends.
    this.AddClick(this.btnAct, () => GG.ZhuanZhiModel.SendLevel(this._profession, true));
    const row = ZhuanZhiConst.GetBiographyConfig(this._profession);
    this.imgIcon.source = row?.icon ?? '';
    this.imgName.source = row?.namepic ?? '';
    this.lbText.text = row?.speciality;
    this.figure.showPlain(1.8);
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    this.figure.clean();
  }

  /**
   * At most one of the two groups is visible. When the info is missing or its training is not
   * open, both are hidden, and the pill button goes with the tasks.
   */
  UpdateContent(): void {
    const info = GG.ZhuanZhiModel.GetZhuanZhiInfo(this._profession);
    const isTrained = info?.CheckIsGetAllTaskRewards() ?? false;
    this.gpDone.visible = Boolean(info?.isOpenTask && isTrained);
    this.gpTasks.visible = Boolean(info?.isOpenTask && !isTrained);
    this.btnPill.visible = this.gpTasks.visible;
    this.btnPill.redPoint.visible = info?.CheckDragRedPoint() ?? false;
    this.btnAct.redPoint.visible = this.gpDone.visible;
    if (info && this.gpTasks.visible) this._showTasks(info);
  }

  private _showTasks(info: ZhuanZhiInfo): void {
    const { curRound, curTaskDay } = GG.ZhuanZhiModel;
    const days = GG.Config.xiulianConfig?.[curRound] ?? [];
    // The first row of a day tells its number. With curTaskDay at 3, day 4 is locked, and a locked
    // day never shows a red point even if its tasks would give one.
    this.days.dataProvider = days.map(([first]): TrainingDay => {
      const isLocked = (first?.day ?? 0) > curTaskDay;
      return { isLocked, isRed: !isLocked && info.CheckTaskRedPoingByDay(first?.day ?? 0) };
    });
    // The selection is written after the new provider, from _day, so a redraw keeps the day that
    // the player chose.
    this.days.selectedIndex = this._day;
    const rows = info.GetZhuanZhiTaskCfgs(curRound, this._day + 1) ?? [];
    this.tasks.dataProvider = rows.map((row): ZhuanZhiTaskItem['data'] => ({ row, profession: info.professionType }));
  }

  /** Locked days cannot be chosen. */
  private _choose({ itemIndex }: ListItemEvent): void {
    // With curTaskDay at 3, indexes 0 to 2 may be chosen and index 3 is refused. Writing _day back
    // to the list undoes a selection that the tap itself may have made.
    if (itemIndex === this._day || itemIndex >= GG.ZhuanZhiModel.curTaskDay) {
      this.days.selectedIndex = this._day;
      return;
    }
    this._day = itemIndex;
    // _day is a plain field of the panel, so the content has to be drawn again explicitly for the
    // new day.
    this.follow(this.UpdateContent);
  }
}
