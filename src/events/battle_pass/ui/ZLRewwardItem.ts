import type { Cost } from '../../../core/checks/Checker';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';

/** What became of a reward. */
export enum PassRewardState {
  Ahead = 0,
  Claimable = 1,
  Taken = 2,
  /** Only for buyers. `Locked` has a lock of its own, `Covered` lies under the one of the page. */
  Locked = 3,
  Covered = 4,
}

export interface PassReward {
  reward: Cost;
  state: PassRewardState;
}

const ZLRewardItemSkin = skin(
  'ZLRewardItemSkin',
  { width: 82, height: 82 },
  itemBaseNotName('item', { scaleX: 0.88, scaleY: 0.88, x: 1, y: 1 }),
  image('imgClaimable', { source: 'ui_zl_kelingqu', touchEnabled: false, ...whole }),
  image('imgTaken', { source: 'ui_zl_yilingqu', touchEnabled: false, ...whole }),
  image('imgLock', { source: 'ui_zl_suo', touchEnabled: false, right: 0, top: 0, width: 32, height: 32 }),
);

/** Describes itself, unless it can be claimed: then the tap is the row's. */
export class ZLRewwardItem extends skinned(ItemRenderer<PassReward>, ZLRewardItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.item.destruct();
  }

  protected override addEvents(): void {
    this.AddClick(this.item, () => {
      if (this.data.state !== PassRewardState.Claimable) this.item.showDetail();
    });
  }

  protected override dataChanged(): void {
    const { reward, state } = this.data;
    this.item.data = reward;
    this.imgClaimable.visible = state === PassRewardState.Claimable;
    this.imgTaken.visible = state === PassRewardState.Taken;
    this.imgLock.visible = state === PassRewardState.Locked;
  }
}
