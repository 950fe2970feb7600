/** Who asks to join the guild, as the server tells. */
export interface Applicant {
  playerid?: number;
  playername?: string;
  vip?: number;
  job?: number;
  sex?: number;
  power?: number;
  level?: number;
  /** 0 while he is online, else the server second in which he left. */
  logouttime?: number;
}

export class ApplicantInfo {
  mPlayerId = 0;
  mPlayerName = '';
  mVipLevel = 0;
  mJob = 0;
  mSex = 0;
  mPower = 0;
  mLevel = 0;
  mLogoutTime = 0;

  UpdateInfo(applicant: Applicant): void {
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
