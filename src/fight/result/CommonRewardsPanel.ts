import type { RewardEntry } from '../../core/helpers/Util';
import { button } from '../../engine/ui/Button';
import { gridList } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { ItemBase } from '../../ui/widgets/item/ItemBase';

const CommonRewardsSkin = popupSkin(
  'CommonRewardsWin',
  {},
  gridList('rewardList', { itemRenderer: ItemBase, columns: 4, gap: 14 }),
  button('lqBtn', { label: '领取' }),
);

/** Rewards that wait to be taken. */
export class CommonRewardsPanel extends skinned(PopupView, CommonRewardsSkin) {
  private _take: (() => void) | undefined;

  override OnOpen(title = '', rewards: readonly RewardEntry[] = [], take?: () => void): void {
    super.OnOpen();
    this.commonDialog.title = title;
    this.rewardList.dataProvider = rewards;
    this._take = take;
    this.AddClick(this.lqBtn, this._taken);
  }

  private _taken(): void {
    const take = this._take;
    this.CloseSelf();
    take?.();
  }
}
