/*
 * Shows the packs as tabs with the chosen pack in a box below. The tab index is the one piece of
 * state: `_pack` looks the row up from it, and both drawing and the button go through that getter.
 * The shared box functions fill the common parts, while the panel adds its own name and number
 * pictures.
 */
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { activitySkin } from '../../../../shared/activities/activitySkins';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType1Data, PackRow } from '../ActivityType1Data';
import { LingyuanGiftItem } from './LingyuanGiftItem';
import { packBox, showPack } from './packBox';
import { usePack } from './packOffer';

const ActivityLingyuanGiftSkin = activitySkin(
  'ActivityLingyuanGiftSkin',
  tabBar('tabs', { itemRenderer: LingyuanGiftItem, gap: 12, horizontalCenter: 0, y: 314 }),
  packBox(
    { x: 12, y: 400, width: 696, height: 480 },
    196,
    image('imgName', { horizontalCenter: 0, y: 36, height: 56 }),
    image('imgNumber', { horizontalCenter: 0, y: 112, height: 44 }),
  ),
);

/** Packs that pay back what they cost. */
export class ActivityLingyuanGiftPanel extends skinned(ActivityPanel<ActivityType1Data>, ActivityLingyuanGiftSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.tabs.dataProvider = this.activity.GetConfig();
    this.tabs.selectedIndex = 0;
    this.AddItemClick(this.tabs, () => this.follow(this.UpdateContent));
    this.AddClick(this.btnAct, () => {
      // The pack is looked up at the tap, so the button acts on the tab chosen then.
      if (this._pack) usePack(this.activity, this._pack);
    });
  }

  private get _pack(): PackRow | undefined {
    return this.activity.GetConfig()[this.tabs.selectedIndex];
  }

  override UpdateContent(): void {
    const { activity, _pack: pack } = this;
    // Without a chosen pack or an open activity, what was drawn before stays as it is.
    if (!pack || !activity.isOpenActivity()) return;
    this.imgName.source = pack.imgNameText;
    this.imgNumber.source = pack.imgNum;
    showPack(this, activity, pack);
  }
}
