import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';

/** Teams of guild members. */
export class GuildTeamModel extends BaseSystem {
  /** Absent until the server has told. */
  protected mDungeonInfo: { profitCount: number } | undefined;

  /** Runs left today that are rewarded. */
  GetProfitCount(): number {
    const daily = GG.Config.GuildFubenBaseConfig?.profitCount ?? 0;
    return this.mDungeonInfo ? Math.max(0, daily - this.mDungeonInfo.profitCount) : 0;
  }

  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_guild_dungeon_info);
  }
}
