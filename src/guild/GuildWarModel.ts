import { BaseSystem } from '../core/registry/BaseSystem';

export enum GuildWarState {
  NoStart = 0,
  Prepare = 1,
  Match = 2,
  /** The battles are over; boxes can be opened. */
  GetBox = 3,
  End = 4,
}

/** The war between guilds. */
export class GuildWarModel extends BaseSystem {
  warStatus = GuildWarState.NoStart;

  /** Whether there is something to do in it. */
  IsGuildWarOpen(): boolean {
    return this.warStatus === GuildWarState.Match || this.warStatus === GuildWarState.GetBox;
  }
}
