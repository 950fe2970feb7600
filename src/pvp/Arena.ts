import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** The rank arena. */
export class Arena extends BaseSystem {
  /** Takes what the last battle gave. */
  sendGetRewards(): void {
    this.Rpc(C2sProtocol.cs_arena_get_reward);
  }
}
