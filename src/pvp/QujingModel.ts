import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { isWithin } from '../core/time/daySpan';
import { C2sProtocol } from '../net/ids/c2s';

const ESCORT_STATE_DONE = 3;

/** The escort of convoys. */
export class QujingModel extends BaseSystem {
  /** Absent until the server has told. */
  baseInfo: { mEscortCount: number; mState?: number } | undefined;
  private _isRobbed = false;

  /** A convoy has arrived, and its goods wait. */
  HasAward(): boolean {
    return this.baseInfo?.mState === ESCORT_STATE_DONE;
  }

  /** One was robbed, which the player has not read yet. */
  HasRobbed(): boolean {
    return this._isRobbed;
  }

  RecordRobbedFlag(isRobbed: boolean): void {
    this._isRobbed = isRobbed;
    GG.MessageCenter.dispatch(MessageDef.QUJING_ROBBEDFLAG_CHANGE);
  }

  /** At two times of day convoys bring twice as much. */
  IsDoudleAwardTime(): boolean {
    return GG.Config.EscortBaseConfig?.doubletime.some(isWithin) ?? false;
  }

  /** Whether the player can still send one while it brings twice as much. */
  CheckHuSongRedPoint(): boolean {
    if (!this.baseInfo || !Deblocking.Check(DeblockingType.TYPE_59, true)) return false;
    return this.IsDoudleAwardTime() && GG.Config.EscortBaseConfig.escortnum > this.baseInfo.mEscortCount;
  }

  SendEnterEscortView(): void {
    this.Rpc(C2sProtocol.cs_escort_enter);
  }
}
