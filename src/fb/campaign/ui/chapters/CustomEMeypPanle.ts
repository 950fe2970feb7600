/*
 * Lists the bosses of the chapters it is handed, one row for each, in a scrolling window. It
 * doesn't look the chapters up: the opener passes them along, while the title comes from the
 * player's present chapter.
 */
import { GG } from '../../../../core/registry/GG';
import { list } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { countyOf, currentChapter } from '../../chapters';
import type { Chapter } from '../../tables';
import { CustomItemPanle } from './CustomItemPanle';

const EnemyListSkin = popupSkin(
  'EnemyListSkin',
  { width: 620 },
  scroller({ width: 556, height: 720 }, list('list', { itemRenderer: CustomItemPanle, gap: 8 })),
);

/** The bosses of a region. */
export class CustomEMeypPanle extends skinned(PopupView, EnemyListSkin) {
  /**
   * Opened without chapters, the list is given an empty array and shows no rows.
   */
  override OnOpen(chapters: readonly Chapter[] = []): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.commonDialog.title = `${GG.Config.WorldmapConfig?.[countyOf(currentChapter())]?.statename}敌将`;
    this.list.dataProvider = chapters;
  }
}
