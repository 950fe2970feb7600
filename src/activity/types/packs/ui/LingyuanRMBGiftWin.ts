/*
 * Offers the packs of one activity in a popup, with tabs above the shared pack box. The activity
 * is found once, by the id given on opening, and the handlers keep using that object; the chosen
 * pack is read from the tabs anew at each tap and each drawing.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ActivityType1Data } from '../ActivityType1Data';
import { LingyuanGiftItem } from './LingyuanGiftItem';
import { packBox, showPack } from './packBox';
import { usePack } from './packOffer';

const LingyuanRMBGiftSkin = popupSkin(
  'LingyuanRMBGiftSkin',
  { title: '零元礼包', width: 680, gap: 16 },
  tabBar('tabs', { itemRenderer: LingyuanGiftItem, gap: 8, scaleX: 0.9, scaleY: 0.9 }),
  packBox({ width: 616, height: 310 }, 36),
);

/** Packs that pay back what they cost, offered by themselves. */
export class LingyuanRMBGiftWin extends skinned(PopupView, LingyuanRMBGiftSkin) {
  override OnOpen(id = 0): void {
    super.OnOpen();
    const data = GG.NewActivityModel.GetActivityDataById(id);
    const activity = data instanceof ActivityType1Data ? data : undefined;
    this.tabs.dataProvider = activity?.GetConfig() ?? [];
    this.tabs.selectedIndex = 0;
    // Hidden until `showPack` decides otherwise, so that no button shows when the activity is
    // missing, closed or without packs.
    this.btnAct.visible = false;
    if (!activity) return;
    const chosen = () => activity.GetConfig()[this.tabs.selectedIndex];
    const update = () => {
      const pack = chosen();
      if (pack && activity.isOpenActivity()) showPack(this, activity, pack);
    };
    // A tab tap redraws the box directly, as the choice changes no activity data.
    this.AddItemClick(this.tabs, update);
    this.AddClick(this.btnAct, () => {
      const pack = chosen();
      if (pack) usePack(activity, pack);
    });
    this.follow(update);
  }
}
