/*
 * Shows the three rankings behind tabs in one popup. The pages are created with the window and
 * open and close together with it; choosing a tab only changes which of them is visible. Their
 * order gives both the tabs and the index that callers pass to OnOpen.
 */
import { group } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import type { BaseView } from '../../../ui/framework/BaseView';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { lmzbRankPanel1, lmzbRankPanel2, lmzbRankPanel3, width } from './lmzbRankPanels';
import { lmzbRankViewTabBarItem } from './lmzbRankViewTabBarItem';

const lmzbRankPanelSkin = popupSkin(
  'lmzbRankPanelSkin',
  { title: '国战排行', width: 660, gap: 14 },
  tabBar('tabBar', { itemRenderer: lmzbRankViewTabBarItem, gap: 8 }),
  group('pages', { width, height: 700 }),
);

/** What guilds, players and castles of the castle battle are worth. All pages are there from the beginning. */
export class lmzbRankView extends skinned(PopupView, lmzbRankPanelSkin) {
  private readonly _pages: BaseView[] = [new lmzbRankPanel1(), new lmzbRankPanel2(), new lmzbRankPanel3()];

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const page of this._pages) this.pages.addChild(page);
    this.tabBar.dataProvider = this._pages.map(({ panelClass }) => panelClass.NAME);
  }

  override OnOpen(page = 0): void {
    super.OnOpen();
    // Opens hidden pages, too, so their rankings are requested at once and a change of tab needs
    // no further request.
    for (const one of this._pages) one.DoOpen();
    this.AddItemClick(this.tabBar, () => this._choose(this.tabBar.selectedIndex));
    this._choose(page);
  }

  private _choose(index: number): void {
    // Needed when OnOpen brings the page; after a tap it sets what is already selected.
    this.tabBar.selectedIndex = index;
    this._pages.forEach((page, at) => {
      page.visible = at === index;
    });
  }

  override OnClose(): void {
    for (const page of this._pages) page.DoClose();
  }
}
