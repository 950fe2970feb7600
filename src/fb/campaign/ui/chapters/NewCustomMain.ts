/*
 * A window with a grid of chapters, starting at the present one, and the state of the task that
 * opens the boss. OnOpen has the grid and the task followed separately, and the button leads to
 * the same challenge as on the map page.
 */
import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { button } from '../../../../engine/ui/Button';
import { row } from '../../../../engine/ui/Group';
import { gridList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { currentChapter, isBossReady } from '../../chapters';
import { ChapterItem } from './ChapterItem';
import { challengeBoss, helpBeginner } from './challenge';

/**
 * Text colours of the task, finished and unfinished.
 */
const [met, open] = [0x66d226, 0xfee056];
/**
 * A span of ids to look up, not a promised number of cells.
 */
const shownChapters = 60;

const MapCustomSkinNew = popupSkin(
  'MapCustomSkinNew',
  { title: '关卡', width: 640 },
  scroller({ width: 568, height: 680 }, gridList('list', { itemRenderer: ChapterItem, columns: 4, gap: 12 })),
  row(
    { gap: 16, align: 'center' },
    label({ text: '击杀敌波数', wordWrap: false }),
    label('lbTask', { wordWrap: false }),
  ),
  button('btnGo', { label: '挑战首领' }),
);

/** The chapters from the present one on. */
export class NewCustomMain extends skinned(PopupView, MapCustomSkinNew) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnGo, challengeBoss);
    for (const show of [this._showChapters, this._showTask]) this.follow(show);
    helpBeginner();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnGo };
  }

  private _showChapters(): void {
    // From chapter 100 on, the ids 100 to 159 are looked up. Ids without a row are dropped, so the
    // grid gets shorter near the last chapter and is empty while the table is missing.
    const first = currentChapter();
    const chapters = Array.from({ length: shownChapters }, (_, at) => GG.Config.ChapteresRewardConfig?.[first + at]);
    this.list.dataProvider = chapters.filter((chapter) => chapter !== undefined);
  }

  private _showTask(): void {
    // The task counts as one whole, so the text goes from 0/1 to 1/1 and tells nothing of the
    // single waves.
    const isMet = isBossReady();
    this.lbTask.text = isMet ? '1/1(已完成)' : '0/1(未完成)';
    this.lbTask.textColor = isMet ? met : open;
  }
}
