import { rowsOf } from '../config/tables';
import { hostPage } from '../core/host/page';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import './tables';

/** Invited friends. */
export class InviteFriendModel extends BaseSystem {
  /** Of the reward for the first friend: 1 and 3 when it waits, 2 when it was taken. */
  firstAwardState = 0;

  /** Invitations of today, and the rewards for them that were taken. */
  dailyCnt = 0;
  dailyAward: readonly number[] = [];
  /** Friends who came, and the rewards for them that were taken. */
  inviteCnt = 0;
  inviteAward: readonly number[] = [];
  /** By the level that friends must reach: how many did, and how many rewards were taken. */
  readonly targetaward = new Map<number, { count?: number; award?: number }>();

  HasDailyAndInviteAward(): boolean {
    const { dailyCnt, dailyAward, inviteCnt, inviteAward } = this;
    return (
      rowsOf(GG.Config.InvitationDailyConfig).some(({ index }) => index <= dailyCnt && !dailyAward.includes(index)) ||
      rowsOf(GG.Config.InvitationFriendConfig).some(({ index }) => index <= inviteCnt && !inviteAward.includes(index))
    );
  }

  hasTargetAward(): boolean {
    return [...this.targetaward.values()].some(({ count = 0, award = 0 }) => count > award);
  }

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
