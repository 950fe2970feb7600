import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { launcher } from '../../core/host/launcher';
import { hostPage } from '../../core/host/page';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { once } from './once';
import './tables';

/** Values of `type` in `SendDailyInvite`. */
const [shared, claims] = [0, 1];

/** States in which the first friend's reward can be taken: there is one for early players and one for later ones. */
const ready: readonly number[] = [1, 3];
const taken: readonly number[] = [2, 4];

/** An id from the page's link, which may be forged. */
const idOf = (value: unknown): number => (/^\d{1,15}$/.test(`${value}`) ? Number(value) : -1);

/** Whether a reward waits: of the row that is named, or of any. */
const isWaiting = (
  rows: readonly { index: number }[],
  count: number,
  gained: readonly number[],
  named: number | undefined,
): boolean => rows.some(({ index }) => index === (named ?? index) && index <= count && !gained.includes(index));

/** Invited friends. */
export class InviteFriendModel extends BaseSystem {
  firstAwardState = 0;

  /** Invitations of today, and the rewards for them that were taken. */
  dailyCnt = 0;
  dailyAward: readonly number[] = [];
  /** Friends who came, and the rewards for them that were taken. */
  inviteCnt = 0;
  inviteAward: readonly number[] = [];
  friends: readonly Sproto['invited_friend'][] = [];
  /** By the target that friends reach: how often they did, and how many rewards were taken. */
  readonly targetaward = this.perSignIn(new Map<number, { count?: number; award?: number }>());

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_platform_invite_base, (push) => {
      this.firstAwardState = push.firstaward ?? 0;
      this.dailyCnt = push.dailycnt ?? 0;
      this.dailyAward = push.dailyaward ?? [];
      this.inviteCnt = push.invitecnt ?? 0;
      this.inviteAward = push.inviteaward ?? [];
      this.friends = push.friends ?? [];
      for (const { index = 0, ...record } of push.targetaward ?? []) this.targetaward.set(index, record);
      this._changed();
    });
  }

  get isFirstAwardReady(): boolean {
    return ready.includes(this.firstAwardState);
  }

  get isFirstAwardTaken(): boolean {
    return taken.includes(this.firstAwardState);
  }

  GetFirstFriend(): Sproto['invited_friend'] | undefined {
    return this.friends[0];
  }

  DailyAwardGain(index: number): boolean {
    return this.dailyAward.includes(index);
  }

  InviteAwardGain(index: number): boolean {
    return this.inviteAward.includes(index);
  }

  /** Whether a reward waits, for so many invitations or for any number. */
  HasDailyAward(index?: number): boolean {
    return isWaiting(rowsOf(GG.Config.InvitationDailyConfig), this.dailyCnt, this.dailyAward, index);
  }

  HasInviteAward(index?: number): boolean {
    return isWaiting(rowsOf(GG.Config.InvitationFriendConfig), this.inviteCnt, this.inviteAward, index);
  }

  HasDailyAndInviteAward(): boolean {
    return this.HasDailyAward() || this.HasInviteAward();
  }

  /** Whether a reward for what became of friends waits: of one target, or of any. */
  HasTargetAward(index?: number): boolean {
    const records = index === undefined ? [...this.targetaward.values()] : [this.targetaward.get(index) ?? {}];
    return records.some(({ count = 0, award = 0 }) => count > award);
  }

  /** How often the reward of a target can still be taken. */
  GetTargetLeafNum(index: number): number {
    const { count = 0 } = GG.Config.InvitationLvupConfig?.[index] ?? {};
    return count && count - (this.targetaward.get(index)?.award ?? 0);
  }

  /** Lets the page send an invitation, whose link leads back to the player. */
  InviteFriend(): void {
    const { Main } = launcher();
    const link = {
      from_act_id: GG.actorModel.actorID,
      from_act_svrid: Main.mConnectServerData?.id ?? '',
      from_act_account: Main.UserName ?? '',
    };
    const query = Object.entries(link).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
    const tell = once((isSent: boolean) => {
      if (isSent) this.SendDailyInvite(shared, 0);
      else GG.UserTips.showTips('分享失败');
    });
    hostPage().__shareAppMsg__?.(
      query.join('&'),
      () => tell(true),
      () => tell(false),
    );
  }

  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_platform_invite_base);
  }

  SendGainFirstAward(): void {
    this.Rpc(C2sProtocol.cs_platform_invite_first, undefined, (reply) => {
      if (!reply?.ret) return;
      this.firstAwardState = 2;
      this._gained(GG.Config.InvitationBaseConfig?.FirstInvitationReward);
    });
  }

  /** Tells of an invitation that was sent, or takes a reward for today's. */
  SendDailyInvite(type: number, index: number): void {
    this.Rpc(C2sProtocol.cs_platform_invite_daily, { type, index }, (reply) => {
      if (!reply?.ret) return;
      if (type === shared) {
        this.dailyCnt++;
        this._changed();
        return;
      }
      this.dailyAward = [...this.dailyAward, index];
      this._gained(GG.Config.InvitationDailyConfig?.[index]?.dailyreward);
    });
  }

  SendGainDailyAward(index: number): void {
    this.SendDailyInvite(claims, index);
  }

  SendGainFriendInviteAward(index: number): void {
    this.Rpc(C2sProtocol.cs_platform_invite_friend, { index }, (reply) => {
      if (!reply?.ret) return;
      this.inviteAward = [...this.inviteAward, index];
      this._gained(GG.Config.InvitationFriendConfig?.[index]?.reward);
    });
  }

  SendGainTargetAward(index: number): void {
    this.Rpc(C2sProtocol.cs_platform_invite_target, { index }, (reply) => {
      const record = this.targetaward.get(index);
      if (!reply?.ret || !record) return;
      record.award = (record.award ?? 0) + 1;
      this._gained(GG.Config.InvitationLvupConfig?.[index]?.reward);
    });
  }

  /** Tells whose link brought the player here; once, after a role was created. */
  SendInviteFrom(): void {
    const page = hostPage();
    this.Rpc(C2sProtocol.cs_platform_invite_from, {
      serverid: idOf(page.from_act_svrid),
      roleid: idOf(page.from_act_id),
      accout: page.from_act_account?.toString(),
    });
  }

  private _gained(rewards: Parameters<typeof GG.UserTips.showGetRewardTips>[0]): void {
    GG.UserTips.showGetRewardTips(rewards);
    this._changed();
  }

  private _changed(): void {
    GG.MessageCenter.dispatch(MessageDef.INVITE_FRIEND_UPDATE);
  }
}
