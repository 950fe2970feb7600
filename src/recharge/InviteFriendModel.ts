import { hostPage } from '../core/host/page';
import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** Invited friends. */
export class InviteFriendModel extends BaseSystem {
  /** Of the reward for the first friend: 1 and 3 when it waits, 2 when it was taken. */
  firstAwardState = 0;

  /** Tells whose link brought the player here; once, after a role was created. */
  SendInviteFrom(): void {
    const page = hostPage();
    this.Rpc(C2sProtocol.cs_platform_invite_from, {
      serverid: Number(page.from_act_svrid ?? -1),
      roleid: Number(page.from_act_id ?? -1),
      accout: page.from_act_account,
    });
  }

  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_platform_invite_base);
  }
}
