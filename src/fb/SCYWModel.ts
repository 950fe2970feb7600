import { rowsOf } from '../config/tables';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';

/** The sand-table drill. */
export class SCYWModel extends BaseSystem {
  /** Its battles go on by themselves. */
  bAutoFight = false;
  /** As the server last told it. */
  shaChangData: Sproto['sc_fuben_treasuremap_info_request'] | undefined;
  protected tFbCbtGetReward: readonly Sproto['treasuremap_reward'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_fuben_treasuremap_info, (info) => {
      this.shaChangData = info;
      this.tFbCbtGetReward = info.starReward ?? [];
      GG.MessageCenter.dispatch(MessageDef.FB_CBT_UPDATE);
    });
  }

  /** The stages that end a chapter. */
  get scywRewards(): { id: number }[] {
    return rowsOf(GG.Config.TreasureMapConfig).filter(({ specialaward }) => specialaward);
  }

  /** Whether the reward of a chapter was taken. */
  HasScywGainReward(stage: number): boolean {
    return this.tFbCbtGetReward.some(({ no, reward }) => no === stage && reward === 1);
  }
}
