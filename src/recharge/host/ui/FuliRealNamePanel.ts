/*
 * Rewards a verified real name. IdentityWin runs the whole course of asking, leading the player
 * there and claiming; this class supplies the platform calls, the event and the claim type, and
 * keeps the player's age up to date on the way.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import type { WelfareBase } from '../../tables';
import { goThere, hostRewardSkin } from './HostRewardWin';
import { type Identity, IdentityWin } from './IdentityWin';

const FuliRealNameSkin = hostRewardSkin(
  'FuliRealNameSkin',
  { title: '实名认证', picture: 'ui_ptyl_shiming', text: '完成实名认证，即可领取奖励' },
  goThere,
);

/** Rewards whoever has told his real name. What he may pay depends on the age that comes with it. */
export class FuliRealNamePanel extends skinned(IdentityWin, FuliRealNameSkin) {
  protected readonly identity: Identity = {
    type: 1,
    news: MessageDef.REALNAME_REWARD,
    check: (answer) =>
      LocationProperty.CheckRealNameAuth((isVerified, age) => {
        // Stored before the answer is passed on, so that whoever receives it can already read the
        // age. An answer without an age leaves the earlier one in place.
        if (isVerified && age !== undefined) GG.actorModel.age = age;
        answer(isVerified);
      }, this),
    tell: () => LocationProperty.GoToRealNameAuth(),
  };

  protected rewards(base: WelfareBase) {
    return base.verified;
  }

  protected isTaken(): boolean {
    return GG.FuliModel.FuliData.RealNameAuth !== 0;
  }
}
