import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';

/** The player's VIP level. */
export class UserVip extends BaseSystem {
  lv = 0;

  updateVIPLv(level: number): void {
    if (level === this.lv) return;
    this.lv = level;
    GG.MessageCenter.dispatch(MessageDef.VIP_LEVEL_CHANGE);
    Deblocking.Update(DeblockType.VIP);
  }
}
