/*
 * A popup with one tab for each camp numbered above zero and, below the tabs, the preview that
 * previewByStar gives for the selected camp. Opening and each tab change go through the same
 * closure, which reads the tab index anew whenever it runs.
 */
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { GeneralTabItem } from '../../../shared/general/GeneralTabItem';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { previewByStar } from '../../recruitPreview';
import { VLMLGenerShowItem } from './VLMLGenerShowItem';

const VLMLGenrShowSkin = popupSkin(
  'VLMLGenrShowSkin',
  { title: '奖励预览', width: 680 },
  tabBar('tabBar', { itemRenderer: GeneralTabItem, gap: 4 }),
  scroller(
    'scroller',
    { width: 612, height: 780 },
    list('groups', { itemRenderer: VLMLGenerShowItem, virtual: false, gap: 16 }),
  ),
);

/** Whom recruiting for each camp can bring, and how likely. */
export class VLMLGenrShowPanel extends skinned(PopupView, VLMLGenrShowSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const camps = GG.GeneralModel.GetGeneralCampInfoArray().filter(({ mCamp }) => mCamp > 0);
    this.tabBar.dataProvider = camps;
    this.tabBar.selectedIndex = 0;
    // With no camp at the selected index, the preview is that of camp 1.
    const show = () => {
      this.groups.dataProvider = previewByStar(camps[this.tabBar.selectedIndex]?.mCamp ?? 1);
    };
    // The scroll animation is stopped before the groups are replaced, so it cannot go on moving
    // the new list, which then begins at its top.
    this.AddChange(this.tabBar, () => {
      this.scroller.stopAnimation();
      show();
      this.groups.scrollV = 0;
    });
    this.follow(show);
  }
}
