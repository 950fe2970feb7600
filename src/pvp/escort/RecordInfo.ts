import type { Sproto } from '../../net/schema';

/** Somebody has robbed a convoy of the player, who may take revenge once. */
export class RecordInfo {
  mRecordId = 0;
  mType = 0;
  /** The robber. */
  mPlayerId = 0;
  mPlayerName = '';
  mPower = 0;
  mSex = 0;
  /** Of the convoy. */
  mQuality = 0;
  /** In server seconds. */
  mTime = 0;
  /** Revenge was taken, and won. */
  mOperFlag = false;
  mWinFlag = false;

  UpdateInfo(source: Sproto['escort_record']): void {
    this.mRecordId = source.recordId ?? 0;
    this.mType = source.type ?? 0;
    this.mPlayerId = source.playerId ?? 0;
    this.mPlayerName = source.name ?? '';
    this.mPower = source.power ?? 0;
    this.mSex = source.sex ?? 0;
    this.mQuality = source.quality ?? 0;
    this.mTime = source.time ?? 0;
    this.mOperFlag = source.operate ?? false;
    this.mWinFlag = source.isWin ?? false;
  }
}
