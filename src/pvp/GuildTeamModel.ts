import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** Teams of guild members. */
export class GuildTeamModel extends BaseSystem {
  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_guild_dungeon_info);
  }
}
