import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** What the player can do on the platform. */
export enum PlatformAwardType {
  None = 0,
  Subscribe = 1,
  AddDesktop = 2,
  AntiFraud = 3,
  VideoAward = 4,
}

export enum PlatAwardState {
  None = 0,
  /** Done; the reward waits. */
  Award = 1,
  Gained = 2,
}

/** Rewards for what the player does on the platform. */
export class PlatformAwardModel extends BaseSystem {
  /** Empty until the server has told. */
  protected readonly states = new Map<PlatformAwardType, PlatAwardState>();

  GetState(kind: PlatformAwardType): PlatAwardState {
    return this.states.get(kind) ?? PlatAwardState.None;
  }

  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_platform_award_info);
  }
}
