import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';

/** The money exchange. */
export class ExchangeModel extends BaseSystem {
  /** Exchanges that the player has made today. */
  ChangeCount = 0;

  exchangeInfo(): void {
    this.Rpc(C2sProtocol.cs_exchange_gold_info, undefined, (reply) => {
      this.ChangeCount = reply.exchangeCount ?? 0;
      GG.MessageCenter.dispatch(MessageDef.EXCHANGE_INFO, reply);
    });
  }
}
