import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import { activitySkin } from '../../../ui/activitySkins';
import type { ActivityType1Data, PackRow } from '../ActivityType1Data';
import { LingyuanGiftItem } from './LingyuanGiftItem';
import { actionOf, tipOf, usePack } from './packOffer';

const ActivityLingyuanGiftSkin = activitySkin(
  'ActivityLingyuanGiftSkin',
  tabBar('tabs', { itemRenderer: LingyuanGiftItem, gap: 12, horizontalCenter: 0, y: 314 }),
  group(
    { x: 12, y: 400, width: 696, height: 480 },
    image('imgPack', { width: 696, height: 480 }),
    image('imgName', { horizontalCenter: 0, y: 36, height: 56 }),
    image('imgNumber', { horizontalCenter: 0, y: 112, height: 44 }),
    rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 12, horizontalCenter: 0, y: 196 }),
    label('lbTip', { horizontalCenter: 0, width: 640, y: 326, textAlign: 'center' }),
    dottedButton('btnAct', { horizontalCenter: 0, y: 378, width: 220 }),
  ),
);

/** Packs that pay back what they cost. */
export class ActivityLingyuanGiftPanel extends skinned(ActivityPanel<ActivityType1Data>, ActivityLingyuanGiftSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.tabs.dataProvider = new ArrayCollection([...this.activity.GetConfig()]);
    this.tabs.selectedIndex = 0;
    this.AddItemClick(this.tabs, () => this.UpdateContent());
    this.AddClick(this.btnAct, () => {
      if (this._pack) usePack(this.activity, this._pack);
    });
  }

  private get _pack(): PackRow | undefined {
    return this.activity.GetConfig()[this.tabs.selectedIndex];
  }

  override UpdateContent(): void {
    const { activity, _pack: pack } = this;
    if (!pack || !activity.isOpenActivity()) return;
    const { index, reward, pid, imgNameText, imgNum } = pack;
    this.imgPack.source = pid;
    this.imgName.source = imgNameText;
    this.imgNumber.source = imgNum;
    this.rewards.dataProvider = new ArrayCollection([...reward]);
    this.lbTip.textFlow = TextFlowMaker.generateTextFlow(tipOf(activity, pack));
    this.btnAct.label = actionOf(activity, pack);
    this.lbTip.visible = this.btnAct.visible = activity.HasReward(index);
    UIHelper.ShowRedPoint(this.btnAct, activity.IsBuy(index) && activity.GetRecordByIndex(index));
  }
}
