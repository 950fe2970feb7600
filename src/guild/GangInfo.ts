import type { Sproto } from '../net/schema';

/** A guild in the list of all. */
export class GangInfo {
  mGangId = 0;
  mLevel = 0;
  mMemberCount = 0;
  mGangName = '';
  mGangMasterName = '';
  /** The power that it asks of applicants. */
  mNeedPower = 0;
  mTotalPower = 0;
  /** Of the leader. */
  mSex = 0;
  mJob = 0;
  /** Place in the server's list, from 1. */
  mIdx = 0;

  UpdateInfo(summary: Sproto['guild_summary'], order = 0): void {
    const { leaderinfo: leader } = summary;
    this.mGangId = summary.id ?? 0;
    this.mLevel = summary.level ?? 0;
    this.mMemberCount = summary.playercount ?? 0;
    this.mGangName = summary.name ?? '';
    this.mGangMasterName = leader?.playername ?? '';
    this.mNeedPower = summary.needPower ?? 0;
    this.mTotalPower = summary.totalpower ?? 0;
    this.mSex = leader?.sex ?? 0;
    this.mJob = leader?.job ?? 0;
    this.mIdx = order;
  }
}
