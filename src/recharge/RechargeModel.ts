import { BaseSystem } from '../core/registry/BaseSystem';

const firstRecharge = 200;

/** Payments and what they add up to. */
export class RechargeModel extends BaseSystem {
  /** The greatest single payment. */
  MaxRechargeNum = 0;
  protected totalMoney = 0;

  getTotalMoney(): number {
    return this.totalMoney;
  }

  IsFinishFirstRecharged(): boolean {
    return this.MaxRechargeNum >= firstRecharge;
  }
}
