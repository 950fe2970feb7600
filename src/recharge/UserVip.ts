import { rowsOf } from '../config/tables';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BitUtil } from '../core/helpers/BitUtil';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import './tables';

/** The player's VIP level. */
export class UserVip extends BaseSystem {
  /** The player has not looked at what the levels bring yet. */
  static fristTap = true;

  lv = 0;
  /** The level's reward: whether there is one, and 0 until it was taken. */
  otherreward = 0;
  state = 0;
  /** A bit for each level whose gift was bought. */
  vipBuyGiftState = 0;

  updateVIPLv(level: number): void {
    if (level === this.lv) return;
    this.lv = level;
    GG.MessageCenter.dispatch(MessageDef.VIP_LEVEL_CHANGE);
    Deblocking.Update(DeblockType.VIP);
  }

  /** Whether the level's reward waits, or a gift that the player has not seen. */
  VipPreviewRed(): boolean {
    if (this.lv > 0 && this.otherreward === 1 && !this.state) return true;
    const isForSale = ({ id }: { id: number }) => id <= this.lv && !BitUtil.Has(this.vipBuyGiftState, id);
    return UserVip.fristTap && rowsOf(GG.Config.VipConfig).some(isForSale);
  }
}
