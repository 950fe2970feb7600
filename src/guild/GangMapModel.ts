import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** The guild's own map. */
export class GangMapModel extends BaseSystem {
  SendGetExchange(): void {
    this.Rpc(C2sProtocol.cs_guild_map_exchange_info);
  }
}
