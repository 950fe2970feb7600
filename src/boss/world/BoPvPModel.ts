import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';

export enum WorldBossPhase {
  /** The boss stands on his map. */
  Boss = 1,
  /** He has fallen, and players fight over his boxes. */
  Boxes = 2,
  Over = 3,
}

/** How far the event of the world boss is, and the fight over his boxes. */
export class BoPvPModel extends BaseSystem {
  State = WorldBossPhase.Over;
  /** When the phase ends, in server seconds. */
  Time = 1000;
  /** Whether the player's battles are about boxes, until the boss comes again. */
  isAfterBoxes = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_world_boss_status, ({ status = WorldBossPhase.Over, overTime = 0 }) => {
      this.State = status;
      this.Time = overTime;
      this.isAfterBoxes &&= status === WorldBossPhase.Boxes;
      GG.MessageCenter.dispatch(MessageDef.WORLD_BOSSPVP_UPDATE);
    });
  }

  /** Whether he stands on his map. */
  ShowWorldBoss(): boolean {
    return this.State === WorldBossPhase.Boss;
  }

  /** Fights a holder of boxes, whose row in the list is `rank`, from 0 on. */
  Challenge(dbid: number, rank: number): void {
    this.isAfterBoxes = true;
    this.Rpc(C2sProtocol.cs_world_boss_box_challenge, { dbid, rank });
  }
}
