import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** The world arena. */
export class ArenaWorldModel extends BaseSystem {
  isOpen = false;
  /** Challenges left. */
  challenge = 0;

  SendGetInfo(): void {
    this.Rpc(C2sProtocol.cs_arenaworld_info);
  }
}
