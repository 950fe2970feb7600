import type { Sproto } from '../net/schema';

/** Who asks to join the guild. */
export class ApplicantInfo {
  mPlayerId = 0;
  mPlayerName = '';
  mVipLevel = 0;
  mJob = 0;
  mSex = 0;
  mPower = 0;
  mLevel = 0;
  /** 0 while he is online, else the server second in which he left. */
  mLogoutTime = 0;

  UpdateInfo(applicant: Sproto['guild_applicant']): void {
    this.mPlayerId = applicant.playerid ?? 0;
    this.mPlayerName = applicant.playername ?? '';
    this.mVipLevel = applicant.vip ?? 0;
    this.mJob = applicant.job ?? 0;
    this.mSex = applicant.sex ?? 0;
    this.mPower = applicant.power ?? 0;
    this.mLevel = applicant.level ?? 0;
    this.mLogoutTime = applicant.logouttime ?? 0;
  }
}
