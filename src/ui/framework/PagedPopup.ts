import { group } from '../../engine/ui/Group';
import { skin } from '../../engine/ui/skin';
import { BaseEuiView } from './BaseEuiView';
import { type CommonDialog, commonDialog } from './CommonDialog';
import { LayerManager } from './LayerManager';
import { whole } from './skinParts';
import { NarrowTabBarItem, PropTabBarItem } from './tabItems';

const width = 644;
/** More have to be narrow. */
const usualTabs = 4;

/** The skin of popups that show nothing beside their pages, which have 596 × 792 points. */
export const pagedPopupSkin = (name: string, title = '') =>
  skin(
    name,
    {},
    group(
      { width, height: 880, horizontalCenter: 0, verticalCenter: -30 },
      commonDialog('commonDialog', { title, ...whole }),
    ),
  );

export const PlayerDetailsSkin = pagedPopupSkin('PlayerDetailsSkin');

/**
 * Base of popups with pages, which their tabs hang beneath.
 *
 *   class BossRankBg extends skinned(PagedPopup, PlayerDetailsSkin) {
 *     static override TITLE = '排名';
 *     static GET_TAB_DATAS = () => tabsOf(BossRankPage, BossRewardPage);
 *   }
 */
export class PagedPopup extends BaseEuiView {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
  declare commonDialog: CommonDialog;

  protected override initUI(): void {
    const tabs = this.panelClass.GET_TAB_DATAS?.(this) ?? [];
    const isFull = tabs.length > usualTabs;
    this.commonDialog.setTabItemSkin(isFull ? NarrowTabBarItem : PropTabBarItem);
    this.commonDialog.scrollTab.maxWidth = width;
    this.commonDialog.SetTabView(tabs);
    this.commonDialog.showReturnBtn(false);
  }

  /** May be told where to begin. */
  override OnOpen(page = 0): void {
    this.showPages(page);
  }

  /** For windows that are opened with something for that page. */
  protected showPages(page: number, data?: unknown): void {
    this.CHECK_CLOSE(page);
    this.commonDialog.OnAdded(this, page, data);
  }

  /** A page may have a title of its own. */
  override CHECK_CLOSE(page: number): void {
    const title = this.commonDialog.viewStack.GetElementCls(page)?.TITLE || this.panelClass.TITLE;
    if (title) this.commonDialog.title = title;
  }
}
