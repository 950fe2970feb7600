/*
 * Rewards a bound telephone along the course set by IdentityWin: ask the platform, lead the player
 * to binding if needed, claim once it is bound.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import type { WelfareBase } from '../../tables';
import { goThere, hostRewardSkin } from './HostRewardWin';
import { type Identity, IdentityWin } from './IdentityWin';

const FuliPhoneBoundSkin = hostRewardSkin(
  'FuliPhoneBoundSkin',
  { title: '绑定手机', picture: 'ui_ptyl_shouji', text: '绑定手机，保护账号安全，并可领取奖励' },
  goThere,
);

/** Rewards whoever has bound a telephone to his account. */
export class FuliphoneBoundPanel extends skinned(IdentityWin, FuliPhoneBoundSkin) {
  protected readonly identity: Identity = {
    type: 2,
    news: MessageDef.BOUNDPHONE_REWARD,
    // IdentityWin takes check and tell out of this object before calling them, so they must work
    // without a this of their own, as arrow functions do.
    check: (answer) => LocationProperty.CheckBindPhone(answer),
    tell: () => LocationProperty.GoToBindPhone(),
  };

  protected rewards(base: WelfareBase) {
    return base.bindingphone;
  }

  protected isTaken(): boolean {
    return GG.FuliModel.FuliData.BindPhone !== 0;
  }
}
