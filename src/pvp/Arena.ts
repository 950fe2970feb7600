import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';

/** The rank arena. */
export class Arena extends BaseSystem {
  /** The ladder's state; `gong` are the points that its shop takes. */
  zhanBaBaseInfo: { gong?: number } | undefined;
  private _medal = 0;

  /** Takes what the last battle gave. */
  sendGetRewards(): void {
    this.Rpc(C2sProtocol.cs_arena_get_reward);
  }

  sendArenaData(): void {
    this.Rpc(C2sProtocol.cs_arena_info);
  }

  /** The season's ladder. */
  sendGetZhengBa(): void {
    this.Rpc(C2sProtocol.cs_arenaking_info);
  }

  getMedal(): number {
    return this._medal;
  }

  setMedal(amount: number): void {
    this._medal = amount;
    GG.MessageCenter.dispatch(MessageDef.ZHENG_BA_ZHANGONG);
  }
}
