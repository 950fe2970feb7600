import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { isWithin } from '../core/time/daySpan';
import { C2sProtocol } from '../net/ids/c2s';

/** The escort of convoys. */
export class QujingModel extends BaseSystem {
  /** Absent until the server has told. */
  baseInfo: { mEscortCount: number } | undefined;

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
