/*
 * Fills a popup with a row of rewards and either a claim button or a taken mark, all decided by
 * the arguments of OnOpen. The claim itself belongs to the caller: a tap on the button runs the
 * callback and then closes the popup. Nothing is kept in fields of its own.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { hasSupremeCard } from '../../welfare/supremeCard';

const NobilityPreSkin = popupSkin(
  'NobilityPreSkin',
  {},
  rowList('rewards', { itemRenderer: ItemBase, gap: 24 }),
  label('lbTip', { text: '激活至尊月卡后可领取', look: 'note' }),
  group(
    { width: 220, height: 66 },
    dottedButton('btnTake', { label: '领取', width: 200, horizontalCenter: 0 }),
    image('imgTaken', { source: 'tyzy_syicon_ylq', horizontalCenter: 0 }),
  ),
);

/** A gift of the day for those with the supreme card. */
export class NobilityPrePanel extends skinned(PopupView, NobilityPreSkin) {
  override OnOpen(title = '每日礼包', claim?: () => void, isTaken = false, rewards: readonly RewardEntry[] = []): void {
    super.OnOpen();
    this.commonDialog.title = title;
    this.rewards.dataProvider = rewards;
    this.imgTaken.visible = isTaken;
    this.btnTake.visible = !isTaken;
    // The card decides only whether the hint shows; the button and the taken mark depend on
    // isTaken alone.
    this.follow(() => UIHelper.SetVisible(this.lbTip, !hasSupremeCard()));
    this.AddClick(this.btnTake, () => {
      // Without a callback the tap just closes the popup. The result of claim is not waited for.
      claim?.();
      this.CloseSelf();
    });
  }
}
