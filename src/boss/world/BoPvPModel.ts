import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { S2cProtocol } from '../../net/ids/s2c';

const fighting = 1;
const notYet = 3;

/** The world boss that players fight over. */
export class BoPvPModel extends BaseSystem {
  /** 1 while he can be fought, 2 once he has fallen. */
  State = notYet;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_world_boss_status, ({ status = notYet }) => {
      this.State = status;
      GG.MessageCenter.dispatch(MessageDef.WORLD_BOSSPVP_UPDATE);
    });
  }

  /** Whether he stands on his map. */
  ShowWorldBoss(): boolean {
    return this.State === fighting;
  }
}
