import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import './schema';

const firstRecharge = 200;

/** Payments and what they add up to. */
export class RechargeModel extends BaseSystem {
  /** The greatest single payment. */
  MaxRechargeNum = 0;
  private _totalMoney = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_recharge_count, ({ maxrecharge = 0, rechargeNum = 0 }) => {
      this.MaxRechargeNum = maxrecharge;
      this._totalMoney = rechargeNum;
      GG.MessageCenter.dispatch(MessageDef.PLAYER_RECHARGE_UPDATE);
      Deblocking.Update(DeblockType.FirstRecharge);
    });
  }

  getTotalMoney(): number {
    return this._totalMoney;
  }

  IsFinishFirstRecharged(): boolean {
    return this.MaxRechargeNum >= firstRecharge;
  }
}
