import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';

/** How the player's own convoy stands. */
export enum EscortState {
  Free = 1,
  Doing = 2,
  /** It has arrived, and its goods wait. */
  Done = 3,
}

/** The player's convoys of today. */
export class EscortBaseInfo {
  mEscortCount = 0;
  /** Convoys of others that he intercepted. */
  mRobCount = 0;
  mState = EscortState.Free;
  /** 1 to 5. */
  mQuality = 0;
  /** When it arrives, in server seconds. */
  mFinishTime = 0;
  mEscortTotalCount = 0;

  UpdateInfo(source: Sproto['sc_escort_info_update_request']): void {
    this.mEscortCount = source.escortCount ?? 0;
    this.mRobCount = source.robCount ?? 0;
    this.mState = source.status ?? EscortState.Free;
    this.mQuality = source.quality ?? 0;
    this.mFinishTime = source.finishTime ?? 0;
    this.mEscortTotalCount = source.escortTotalCount ?? 0;
    GG.MessageCenter.dispatch(MessageDef.GUARDCOUNT);
  }
}
