/*
 * Gives the welfare window its entry for the growth fund and fills it with a tab view whose only
 * page is FuliLifelongSecondPanel.
 */
import { skin, skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { isFundShown } from '../../../../shared/trade/openingPages';
import { BaseListView } from '../../../../ui/framework/BaseListView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { FuliLifelongSecondPanel } from './FuliLifelongSecondPanel';

const FuliLifeLongMainSkin = skin('FuliLifeLongMainSkin', {
  width: 720,
  height: 1070,
  touchEnabled: false,
  touchThrough: true,
});

/** The funds of the welfare window: there is one, so it needs no tabs. */
export class FuliLifeLongMainPanel extends skinned(BaseListView, FuliLifeLongMainSkin) {
  static override TITLE = '福利';
  static override NAME = '基金';
  static override TAG = TagType.WSJJ;
  static override ICON = 'dz_jj';

  /**
   * Holds the function and not its result, so the answer can be asked for anew whenever the entry
   * may have to appear or go.
   */
  static IsShowTar = isFundShown;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Comes after the inherited set-up, which has to be done before the view gets its pages.
    this.SetTabView(tabsOf(FuliLifelongSecondPanel));
  }
}
