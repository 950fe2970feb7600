import { compactField } from '../../config/compact';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';

/** The money exchange: tickets for gold, and ingots for bound ones. */
export class ExchangeModel extends BaseSystem {
  /** Tickets that the player has exchanged today. */
  ChangeCount = 0;

  exchangeInfo(): void {
    this.Rpc(C2sProtocol.cs_exchange_gold_info, undefined, (reply) => this._take(reply ?? {}));
  }

  exchange(): void {
    this.Rpc(C2sProtocol.cs_exchange_gold_perform, undefined, (reply) => {
      // What was refused has changed nothing.
      if (!reply?.ret) return;
      this._take(reply);
      GG.MessageCenter.dispatch(MessageDef.EXCHANGE_COUNT);
    });
  }

  byInfo(yuanbao: number): void {
    this.Rpc(C2sProtocol.cs_exchange_byb, { yuanbao }, (reply) => {
      if (reply?.ret) GG.MessageCenter.dispatch(MessageDef.EXCHANGE_INFO, reply);
    });
  }

  /** How many tickets are left to exchange today. */
  get countLeft(): number {
    return (GG.Config.VipPrivilegeConfig?.[GG.actorModel.vipLv]?.silvertime ?? 0) - this.ChangeCount;
  }

  /** Gold for a ticket: as much as some hours at the player's stage bring. */
  get goldPerTicket(): number {
    const { ChaptersConfig, ChaptersConfig_keys, ChaptersCommonConfig } = GG.Config;
    const { time = 0, rat = 1 } = ChaptersCommonConfig ?? {};
    return time * rat * (compactField(ChaptersConfig, ChaptersConfig_keys, GG.UserFb.guanqiaID, 'goldEff') ?? 0);
  }

  get tickets(): number {
    return GG.UserBag.GetCount(GG.Config.ChaptersCommonConfig?.itemid ?? 0);
  }

  CanExchange(): boolean {
    return this.countLeft > 0 && this.tickets > 0;
  }

  private _take(reply: { exchangeCount?: number }): void {
    this.ChangeCount = reply.exchangeCount ?? 0;
    GG.MessageCenter.dispatch(MessageDef.EXCHANGE_INFO, reply);
  }
}
