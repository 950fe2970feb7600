/*
 * Pays a reward for following the account. HostRewardWin fills the reward list and passes a tap to
 * go() only while isTaken() is false. Opening the popup and the SHARE_FOCUSE_INFO message both run
 * _show, which asks the platform afresh and hides the button once the account is followed and the
 * reward is taken.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import type { WelfareBase } from '../../tables';
import { once } from '../once';
import { goThere, HostRewardWin, hostRewardSkin } from './HostRewardWin';

const FuliFocusSkin = hostRewardSkin(
  'FuliFocusSkin',
  { title: '关注有礼', picture: 'ui_ptyl_guanzhu', text: '关注游戏官方账号，获取最新资讯与专属福利' },
  goThere,
);

/** Rewards whoever follows the game's account. */
export class FuliFocusPanel extends skinned(HostRewardWin, FuliFocusSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.SHARE_FOCUSE_INFO, this._show);
    this._show();
  }

  protected rewards(base: WelfareBase) {
    return base.followreward;
  }

  protected isTaken(): boolean {
    return GG.FuliModel.followwx !== 0;
  }

  /** The player leaves the game to follow it, and takes the reward after his return. */
  protected go(): void {
    LocationProperty.CheckIsFollow(
      once((isFollowed) => {
        if (isFollowed) GG.FuliModel.ShareOrFocus(2);
        else if (this.m_IsOpen) LocationProperty.Follow(() => {});
        // Closes on either answer, so a player who was sent off to follow opens the popup again
        // and taps once more to claim.
        this.CloseSelf();
      }),
    );
  }

  private _show(): void {
    LocationProperty.CheckIsFollow((isFollowed) => {
      if (isFollowed && this.isTaken()) this.gotoImg.visible = false;
    });
  }
}
