import type { Sproto } from '../../net/schema';

/** A convoy that the player may intercept: that of another player, or of a robot, who has no player id. */
export class EscortInfo {
  mPlayerId = 0;
  mRobotId = 0;
  mPlayerName = '';
  mPower = 0;
  /** 1 to 5. */
  mQuality = 0;
  mRobbedCount = 0;
  /** When it arrives, in server seconds. */
  mFinishTime = 0;
  /** The player has intercepted it already. */
  mRobMark = false;
  mSex = 0;

  UpdateInfo(source: Sproto['escort_info']): void {
    this.mPlayerId = source.playerid ?? 0;
    this.mRobotId = source.robotId ?? 0;
    this.mPlayerName = source.playerName ?? '';
    this.mPower = source.power ?? 0;
    this.mQuality = source.quality ?? 0;
    this.mRobbedCount = source.catchCount ?? 0;
    this.mFinishTime = source.finishTime ?? 0;
    this.mRobMark = source.robMark ?? false;
    this.mSex = source.sex ?? 0;
  }
}
