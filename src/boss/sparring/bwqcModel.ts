import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';

declare module '../../config/tables' {
  interface ConfigTables {
    /** Practice fights of a day. */
    TournamentBaseConfig: { frequency: number };
  }
}

/** Practice fights against other players. */
export class bwqcModel extends BaseSystem {
  /** Fights of today, and of all days. */
  times = 0;
  totalTimes = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_fuben_trial_info, this.updateData);
  }

  override OnDayTimer(): void {
    this.times = 0;
  }

  challenge(playerId: number): void {
    this.Rpc(C2sProtocol.cs_fuben_trial_challenge, { actid: playerId });
  }

  /** Fights that are left today. */
  getTimes(): number {
    return (GG.Config.TournamentBaseConfig?.frequency ?? 0) - this.times;
  }

  updateData({ times = 0, totalTimes = 0 }: Sproto['sc_fuben_trial_info_request']): void {
    Object.assign(this, { times, totalTimes });
    GG.MessageCenter.dispatch(MessageDef.QIECHUO_CHANGE);
  }
}
