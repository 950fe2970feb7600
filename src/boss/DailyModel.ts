import { BaseSystem } from '../core/registry/BaseSystem';

/** Daily tasks and the medals for them. */
export class DailyModel extends BaseSystem {
  /** Whether the bounty tasks still remind of the first recharge; until the next start of the client. */
  HaveTip = true;
}
