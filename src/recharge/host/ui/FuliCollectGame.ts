/*
 * Supplies the shared reward window with what differs here: the reward, the check whether it was
 * taken, and the request. `FuliModel` holds the state.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import type { WelfareBase } from '../../tables';
import { HostRewardWin, hostRewardSkin, takeReward } from './HostRewardWin';

const FuliCollectGameSkin = hostRewardSkin(
  'FuliCollectGameSkin',
  { title: '收藏有礼', picture: 'ui_ptyl_shoucang', text: '收藏本游戏后从收藏进入，即可领取奖励' },
  takeReward,
);

/** Rewards whoever keeps the game among his favourites. */
export class FuliCollectGame extends skinned(HostRewardWin, FuliCollectGameSkin) {
  override OnOpen(): void {
    super.OnOpen();
    // Both conditions must hold for the button to show.
    this.gotoImg.visible = LocationProperty.HasStored() && LocationProperty.IsStore();
    this.observe(MessageDef.SHARE_FOCUSE_INFO, this.closeOnceTaken);
  }

  protected rewards(base: WelfareBase) {
    return base.storereward;
  }

  protected isTaken(): boolean {
    // Any value but 0 counts as taken.
    return GG.FuliModel.collect !== 0;
  }

  protected go(): void {
    // The request has its own check, so it does not depend on the button being hidden.
    if (LocationProperty.HasStored()) GG.FuliModel.ShareOrFocus(3);
  }
}
