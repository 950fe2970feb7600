import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** Rewards for what the player does on the platform. */
export class PlatformAwardModel extends BaseSystem {
  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_platform_award_info);
  }
}
