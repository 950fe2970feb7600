import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';

/** The dungeon for experience: wave after wave, and a factor to the experience that can be raised meanwhile. */
export class ExpFbModel extends BaseSystem {
  /** Tries that were used today, that were bought, and that came from tickets. They come with those of the material dungeons. */
  expCount = 0;
  expBuyCount = 0;
  ExpBuyCnt = 0;
  /** Level of the factor; 0 until the server has told. */
  ExpUpLevel = 0;
  /** The present wave, how many there are, and when the next one comes, in server seconds. */
  ExpR = 0;
  ExpMaxR = 0;
  ExpTime = 0;
  /** What was gained in this battle so far; experience comes first. */
  ExpRe: readonly Sproto['reward_data'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_material_exp_rate, ({ level = 0 }) => this._take({ ExpUpLevel: level }));
    this.regNetMsg(S2cProtocol.sc_material_exp_round, ({ round = 0, maxround = 0, refreshtime = 0 }) => {
      this._take({ ExpR: round, ExpMaxR: maxround, ExpTime: refreshtime });
    });
    this.regNetMsg(S2cProtocol.sc_material_exp_update_exp, ({ rewards = [] }) => this._take({ ExpRe: rewards }));
  }

  /** Tries left today. */
  getExpCount(): number {
    return this.getExpAllCount() - this.expCount;
  }

  /** Tries that this day has; the monthly card brings more. */
  getExpAllCount(): number {
    const { robcnt = 0, rechargerobcnt = 0 } = GG.Config.ExpCopyBaseConfig ?? {};
    const daily = GG.FuliModel.FuliData?.month ? rechargerobcnt : robcnt;
    return daily + this.expBuyCount + this.ExpBuyCnt;
  }

  SendExpJoin(): void {
    this.Rpc(C2sProtocol.cs_material_exp_challenge);
  }

  /** Buys tries with money. */
  SendExpBuy(): void {
    this.Rpc(C2sProtocol.cs_material_exp_buy_count);
  }

  /** Turns a ticket into a try. */
  SendExpBuyC(): void {
    this.Rpc(C2sProtocol.cs_material_exp_buy_ticket);
  }

  SendExpUp(): void {
    this.Rpc(C2sProtocol.cs_material_exp_level_up);
  }

  private _take(news: Partial<ExpFbModel>): void {
    Object.assign(this, news);
    GG.MessageCenter.dispatch(MessageDef.FB_INFO_UPDATE);
  }
}
