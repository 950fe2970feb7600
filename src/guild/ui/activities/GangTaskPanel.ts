/*
 * Shows the player's activity level, five daily boxes and the tasks that count, all drawn from
 * GangModel and the guild tables. OnOpen connects the buttons and the two show methods, then
 * requests fresh info. _showLevel draws the level and hands today's activity and the reward mark
 * to _showBoxes, while _showTasks fills the list on its own. The buttons never alter the page
 * directly: they send a request or open the preview, and new numbers come back through the model.
 */
import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { list, rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { activityTasks } from '../../activityTasks';
import { isMarked } from '../../marks';
import type { ActivityAward } from './GangAwardView';
import { gangBoxItem } from './GangBoxItem';
import { GangTaskItem } from './GangTaskItem';

/**
 * Shared by the labels that must stay on one line.
 */
const line = { wordWrap: false } as const;

const GangTaskSkin = pageSkin(
  'GangTaskSkin',
  panel(
    { x: 12, y: 12, width: 696, height: 236 },
    label({ ...line, text: '活跃等级', look: 'heading', x: 24, y: 20 }),
    label('lbLv', { ...line, look: 'title', x: 142, y: 18 }),
    button('Review', { label: '奖励预览', skinName: 'BlueButtonSkin', right: 18, y: 12, width: 150, height: 56 }),
    progressBar('exp_bar', { x: 24, y: 74, width: 480, slides: false }),
    label('value', { ...line, look: 'number', x: 24, y: 76, width: 480, textAlign: 'center' }),
    label({ ...line, text: '升级奖励', look: 'note', x: 24, y: 154 }),
    rowList('UpReward', { itemRenderer: ItemBaseNotName, gap: 10, x: 116, y: 118 }),
    dottedButton('Get', { label: '升级', right: 18, y: 144, width: 150 }),
    label('need', { ...line, look: 'note', right: 20, y: 162 }),
  ),
  panel(
    { x: 12, y: 260, width: 696, height: 212 },
    label({ ...line, text: '今日活跃', look: 'heading', size: 22, x: 24, y: 16 }),
    label('dayNum', { ...line, look: 'outlined', size: 26, x: 124, y: 14 }),
    label({ ...line, text: '本周活跃', look: 'heading', size: 22, x: 400, y: 16 }),
    label('WeekNum', { ...line, look: 'outlined', size: 26, x: 500, y: 14 }),
    row(
      { gap: 32, horizontalCenter: 0, y: 62 },
      gangBoxItem('box1'),
      gangBoxItem('box2'),
      gangBoxItem('box3'),
      gangBoxItem('box4'),
      gangBoxItem('box5'),
    ),
  ),
  panel(
    { x: 12, y: 484, width: 696, height: 574 },
    scroller({ x: 12, y: 12, width: 672, height: 550 }, list('itemList', { itemRenderer: GangTaskItem, gap: 6 })),
  ),
  group('gpEffect', { x: 12, y: 12, width: 696, height: 236, touchEnabled: false }),
);

/** How active the player is for his guild, what it brings him, and what counts. */
export class GangTaskPanel extends skinned(BaseView, GangTaskSkin) {
  static override TITLE = '联盟';
  static override NAME = '活跃';
  static override ICON = 'zz_lmhy';
  static override TAG = TagType.GangTask;

  override OnOpen(): void {
    // The bar's own label would lie under the value label, which is placed over the bar and can
    // also say that the highest level is reached.
    this.exp_bar.labelDisplay!.visible = false;
    // The effect plays on the notice of a level gained, not on the tap, so a request that is
    // refused shows none.
    this.observe(MessageDef.GANG_PROTECT_UP, () => UIHelper.PlayEff(this.gpEffect, 'eff_ui_huodetis6'));
    this.AddClick(this.Review, () => GG.ViewManager.open('GangAwardView', awards()));
    this.AddClick(this.Get, () => GG.GangModel.sendProtectorUpLv());
    // Each part is followed on its own, so the list of tasks need not be rebuilt for the sake of
    // the level alone.
    for (const show of [this._showLevel, this._showTasks]) this.follow(show);
    // Sent last, when everything that shows the answer is already connected.
    GG.GangModel.sendGetProtectorInfo();
  }

  private _showTasks(): void {
    this.itemList.dataProvider = activityTasks(GG.GangModel.gangProtectorTaskInfo);
  }

  private _showLevel(): void {
    const info = GG.GangModel.protectorInfo;
    const levels = GG.Config.GuildActiveConfig;
    // Hidden before the check for info, so that an empty hint does not show while the info is
    // still to come.
    this.need.visible = false;
    if (!info) return;
    // The table is keyed by the level to be reached, so the reward and the threshold are those of
    // the next level. At level 3, row 4 is read.
    const level = info.protectorLv + 1;
    const next = levels[level];
    // Due when the total reaches the threshold exactly or passes it: with 500 needed, 500 is
    // enough. Without a next row the player is at the highest level and nothing is due.
    const isDue = next !== undefined && info.totalActive >= next.exp;
    this.lbLv.text = `Lv.${info.protectorLv}`;
    this.UpReward.dataProvider = next?.reward ?? [];
    // At the highest level both maximum and value are 1, which draws a full bar. Otherwise a total
    // of 520 against 500 sets the value above the maximum.
    this.exp_bar.maximum = next?.exp ?? 1;
    this.exp_bar.value = next ? info.totalActive : 1;
    this.value.text = next ? `${info.totalActive}/${next.exp}` : '已满级';
    this.need.text = next ? `活跃等级${level}级可领` : '已满级';
    // The hint and the button take turns. At the highest level isDue is false, so the hint stays
    // and says that no level is left.
    this.need.visible = !isDue;
    this.Get.visible = isDue;
    UIHelper.ShowRedPoint(this.Get, isDue);
    this.dayNum.text = String(info.todayActive);
    this.WeekNum.text = String(info.weekActive);
    this._showBoxes(info);
  }

  private _showBoxes({ todayActive, rewardMark }: { todayActive: number; rewardMark: number }): void {
    const rows = rowsOf(GG.Config.GuildEverydayConfig);
    // Boxes and table rows are matched by position: the first box takes the first row, and rows
    // after the fifth have no box.
    [this.box1, this.box2, this.box3, this.box4, this.box5].forEach((box, index) => {
      const row = rows[index];
      const isOpen = row !== undefined && todayActive >= row.exp;
      // With fewer than five rows, the undefined row is passed on and setBoxInfo hides that box.
      // The mark is looked up by the row's id, not by its position.
      box.setBoxInfo(row && { ...row, curExp: todayActive, hasGet: isMarked(rewardMark, row.id), arrive: isOpen });
    });
  }
}

/**
 * Object.entries gives the keys as text, so the level is turned back into a number. Whole-number
 * keys come in rising order, which puts the lowest level first in the preview.
 */
const awards = (): ActivityAward[] =>
  Object.entries(GG.Config.GuildActiveConfig).map(([level, row]) => ({ exp: Number(level), reward: row!.reward }));
