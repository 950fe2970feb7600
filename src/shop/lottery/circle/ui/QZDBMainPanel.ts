/*
 * Frames the circle of prizes as a popup with one page, QZDBDrawPanel. The number given on opening
 * picks which of that page's two views comes first.
 */
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { PagedPopup, pagedPopupSkin } from '../../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { PropTabBarSeItem } from '../../../../ui/framework/tabItems';
import { QZDBDrawPanel } from './QZDBDrawPanel';

const QZDBMainSkin = pagedPopupSkin('QZDBMainSkin', '群雄夺宝');

/** The circle of prizes. */
export class QZDBMainPanel extends skinned(PagedPopup, QZDBMainSkin) {
  static override TAG = TagType.QZDB;
  /**
   * A function, so the tabs are made when asked for and not when the class is loaded.
   */
  static GET_TAB_DATAS = () => tabsOf(QZDBDrawPanel);

  protected override initUI(): void {
    super.initUI();
    this.commonDialog.setTabItemSkin(PropTabBarSeItem);
  }

  /** Begins with the circle, or with the rewards for what was spent (1). */
  override OnOpen(view = 0): void {
    this.showPages(0, view);
  }
}
