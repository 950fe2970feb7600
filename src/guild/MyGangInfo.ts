import type { Sproto } from '../net/schema';

/** The player's own guild and his place in it; empty without a guild. */
export class MyGangInfo {
  mGangId = 0;
  mLevel = 1;
  mMemberCount = 0;
  mGangName = '';
  mGangMasterName = '';
  /** The power that the guild asks of applicants. */
  mNeedPower = 0;
  mTotalPower = 0;
  /** The guild's funds. */
  mCapital = 0;
  mNotice = '';
  /** 1 while applicants are accepted by themselves. */
  mAutoJoin = 0;
  mOffice = 0;
  /** What the player can spend of what he has done for the guild, and all of it. */
  mCurContribute = 0;
  mContribute = 0;

  UpdateInfo(summary?: Sproto['guild_summary'], variable?: Sproto['guild_variable']): void {
    if (summary) {
      this.mGangId = summary.id ?? 0;
      this.mMemberCount = summary.playercount ?? 0;
      this.mGangName = summary.name ?? '';
      this.mGangMasterName = summary.leaderinfo?.playername ?? '';
      this.mTotalPower = summary.totalpower ?? 0;
      this.mLevel = variable?.level ?? this.mLevel;
    }
    if (!variable) return;
    this.mCapital = variable.fund ?? 0;
    this.mNotice = variable.notice ?? '';
    this.UpdateAutoJoinInfo(variable.autoJoin, variable.needPower);
  }

  UpdateOtherInfo({ office = 0, curcontribute = 0, contribute = 0 }: Sproto['sc_guild_playerinfo_request']): void {
    this.mOffice = office;
    this.mCurContribute = curcontribute;
    this.mContribute = contribute;
  }

  UpdateAutoJoinInfo(autoJoin = 0, needPower = 0): void {
    this.mAutoJoin = autoJoin;
    this.mNeedPower = needPower;
  }
}
