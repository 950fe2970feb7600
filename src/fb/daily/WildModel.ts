import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';

type Info = Required<Sproto['sc_wild_init_info_request']>;

const nothing: Info = { buycount: 0, cooltime: 0, leftcount: 0, recordlist: [], targetlist: [] };

/** The hunt for treasures: opponents to be beaten, with tries that come back by themselves. */
export class WildModel extends BaseSystem {
  /** Tries that are left, and those that were bought today. */
  leftcount = 0;
  buycount = 0;
  /** When the next one comes back, in server seconds. */
  cooltime = 0;
  targetlist: Info['targetlist'] = [];
  recordlist: Info['recordlist'] = [];

  constructor() {
    super();
    const { sc_wild_init_info, sc_wild_update_count, sc_wild_update_target } = S2cProtocol;
    this.regNetMsg(sc_wild_init_info, (info) => this._take({ ...nothing, ...info }));
    this.regNetMsg(sc_wild_update_count, ({ buycount = 0, cooltime = 0, leftcount = 0 }) =>
      this._take({ buycount, cooltime, leftcount }),
    );
    this.regNetMsg(sc_wild_update_target, ({ targetlist = [] }) => this._take({ targetlist }));
  }

  protected override Init(): void {
    this.askWhenDue(() => this.cooltime, this._GetInfo);
  }

  _GetInfo(): void {
    this.Rpc(C2sProtocol.cs_wild_get_info);
  }

  /** Asks for other opponents. */
  _changeTar(): void {
    this.Rpc(C2sProtocol.cs_wild_change_target);
  }

  _BuyCount(): void {
    this.Rpc(C2sProtocol.cs_wild_buy_challenge_count);
  }

  /** The opponent's place in the list, from 1. */
  _Challenge(index: number): void {
    this.Rpc(C2sProtocol.cs_wild_challenge, { index });
  }

  private _take(news: Partial<Info>): void {
    Object.assign(this, news);
    GG.MessageCenter.dispatch(MessageDef.WILDUP);
  }
}
