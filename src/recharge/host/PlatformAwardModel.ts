import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { PlatformAwardConst } from './PlatformAwardConst';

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
  protected readonly mAwardStateMap = this.perSignIn(new Map<PlatformAwardType, PlatAwardState>());

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_platform_award_info, ({ awarddatas = [] }) => {
      for (const { type = 0, state = 0 } of awarddatas) this.mAwardStateMap.set(type, state);
      // The notice about fraud needs no action, so its reward can be taken at once.
      if (this.GetState(PlatformAwardType.AntiFraud) === PlatAwardState.None) {
        this.SendAwardSet(PlatformAwardType.AntiFraud);
      }
      GG.MessageCenter.dispatch(MessageDef.PLATAWARD_STATE_CHANGE);
    });
  }

  GetState(kind: PlatformAwardType): PlatAwardState {
    return this.mAwardStateMap.get(kind) ?? PlatAwardState.None;
  }

  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_platform_award_info);
  }

  /** The player has done it. */
  SendAwardSet(type: PlatformAwardType): void {
    this.Rpc(C2sProtocol.cs_platform_award_set, { type }, (reply) => {
      if (reply?.ret) this._change(type, PlatAwardState.Award);
    });
  }

  /** Takes the reward that waits. */
  SendAwardGain(type: PlatformAwardType): void {
    this.Rpc(C2sProtocol.cs_platform_award_gain, { type }, (reply) => {
      if (!reply?.ret) return;
      GG.UserTips.showGetRewardTips(PlatformAwardConst.GetRewards(type));
      this._change(type, PlatAwardState.Gained);
    });
  }

  private _change(type: PlatformAwardType, state: PlatAwardState): void {
    this.mAwardStateMap.set(type, state);
    GG.MessageCenter.dispatch(MessageDef.PLATAWARD_STATE_CHANGE);
  }
}
