/*
 * Lists the chapters of tfmjShowConfig and lets the player enter those that are open. A tap is
 * checked against openChapter; a closed chapter gives a tip, an open one is stored in selectCharId
 * before its window opens. Passed chapters stay open, since only a number above the open one is
 * refused.
 */
import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { list } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseView } from '../../../../ui/framework/BaseView';
import { WindowBgType } from '../../../../ui/framework/WindowBgType';
import { TaoFaMJModel } from '../../TaoFaMJModel';
import { openChapter } from './openChapter';
import { TaoFaMJMainItem } from './TaoFaMJMainItem';

const TaoFaMJMainSkin = skin(
  'TaoFaMJMainSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  scroller(
    { left: 12, right: 12, top: 8, bottom: 4 },
    list('list', { itemRenderer: TaoFaMJMainItem, gap: 12, paddingTop: 4 }),
  ),
);

/** The chapters, from the first one to those that are still closed. */
export class TaoFaMJMainPanel extends skinned(BaseView, TaoFaMJMainSkin) {
  static override TITLE = '讨伐魔将';
  static override NAME = '讨伐魔将';
  static override ICON = 'ui_fy1_tfmj';
  static override BG = WindowBgType.GENERAL_ZHENRONG;
  static override TAG = TagType.TaoFaMj;

  /**
   * This is openChapter itself under another name, so it too can return Infinity.
   */
  static GetFirstPassPos = openChapter;

  override OnOpen(): void {
    this.AddItemClick(this.list, this._enter);
  }

  UpdateContent(): void {
    this.list.dataProvider = rowsOf(GG.Config.tfmjShowConfig);
  }

  private _enter({ item: { chapterid } }: ListItemEvent<{ chapterid: number }>): void {
    // With chapter 3 open, 4 is refused while 1 to 3 may be entered. After the last chapter the
    // limit is Infinity and nothing is refused.
    if (chapterid > openChapter()) {
      GG.UserTips.InfoTip('请先通关上一章节');
      return;
    }
    // This must come before the opening, because TaoFaMJChallengePanel reads its chapter from
    // here.
    TaoFaMJModel.selectCharId = chapterid;
    GG.ViewManager.open('TaoFaMJChallengeWin');
  }
}
