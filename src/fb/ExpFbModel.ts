import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';

/** Dungeons for experience. */
export class ExpFbModel extends BaseSystem {
  /** Tries that were used today, that were bought, and that came from tickets. */
  expCount = 0;
  expBuyCount = 0;
  ExpBuyCnt = 0;
  /** The present wave, and how many there are. */
  ExpR = 0;
  ExpMaxR = 0;
  /** What was gained in this battle so far; experience comes first. */
  ExpRe: Sproto['reward_data'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_material_exp_round, ({ round = 0, maxround = 0 }) => {
      this.ExpR = round;
      this.ExpMaxR = maxround;
      GG.MessageCenter.dispatch(MessageDef.FB_INFO_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_material_exp_update_exp, ({ rewards = [] }) => {
      this.ExpRe = rewards;
      GG.MessageCenter.dispatch(MessageDef.FB_INFO_UPDATE);
    });
  }

  /** Tries left today; the monthly card brings more. */
  getExpCount(): number {
    return this.getSumCount() - this.expCount;
  }

  /** Tries that this day has, with those that were bought. */
  getSumCount(): number {
    const { robcnt = 0, rechargerobcnt = 0 } = GG.Config.ExpCopyBaseConfig ?? {};
    const daily = GG.FuliModel.FuliData?.month ? rechargerobcnt : robcnt;
    return daily + this.expBuyCount + this.ExpBuyCnt;
  }
}
