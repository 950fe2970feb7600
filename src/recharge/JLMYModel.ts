import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import './tables';

interface MoonFund {
  itype: number;
  /** Days on which the player has signed in since he bought it, and those whose reward was taken. */
  logincnt?: number;
  rewardcnt?: number;
  /** The reward of the purchase was taken. */
  firstreward?: boolean;
}

/** Monthly funds, which pay back day after day. */
export class JLMYModel extends BaseSystem {
  /** Those that were bought. */
  moonData: readonly MoonFund[] = [];

  isRedPoint(): boolean {
    return this.moonData.some(({ itype, logincnt = 0, rewardcnt = 0, firstreward }) => {
      const days = GG.Config.MoonRewardConfig?.[itype]?.length ?? 0;
      return !firstreward || (rewardcnt < days && logincnt > rewardcnt);
    });
  }
}
