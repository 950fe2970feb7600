import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** Teams across servers. */
export class CrossTeamModel extends BaseSystem {
  /** Runs left today that are rewarded. */
  mCount = 0;

  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_cross_team_reward_count);
  }
}
