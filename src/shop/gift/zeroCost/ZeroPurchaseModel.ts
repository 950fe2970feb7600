/*
 * Keeps how far each refundable gift has come, and sends the requests to buy one or to take what
 * it pays back. The server's push fills two maps by gift number, and the lookups turn those
 * numbers, which start at 1, into places that start at 0. Requests leave the maps alone, so a new
 * state shows only after the next push.
 */
import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import './schema';
import type { FreeGiftRow } from './tables';
import { ZeroPurchaseInfo } from './ZeroPurchaseInfo';

/**
 * These are the server's own numbers, stored as they arrive, so they must not be renumbered.
 */
export enum RefundState {
  Offered = 1,
  /** Bought: what was paid comes back in time. */
  Running,
  Claimable,
  Claimed,
}

/** Gifts for ingots, which pay themselves back. They count from 1. */
export class ZeroPurchaseModel extends BaseSystem {
  /** Empty until the server has told. */
  readonly m_BuyIdList = this.perSignIn(new Map<number, RefundState>());
  /**
   * By gift number. A gift has an entry only once the server has sent an event for it.
   */
  readonly m_GifList = this.perSignIn(new Map<number, ZeroPurchaseInfo>());

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_refund_info, this._take);
  }

  _SendBuy(giftindex: number): void {
    this.Rpc(C2sProtocol.cs_refund_buy, { giftindex });
  }

  /**
   * Success only announces an update. The gift stays Claimable here until a push brings its new
   * state.
   */
  _SendGifReward(giftindex: number): void {
    this.Rpc(C2sProtocol.cs_refund_get_reward, { giftindex }, ({ res }) => {
      if (res) GG.MessageCenter.dispatch(MessageDef.ZEROPURCHASE_UPDATE);
      else GG.UserTips.InfoTip('领取失败');
    });
  }

  GetBuyCondition(giftindex: number): FreeGiftRow['buycondition'] | undefined {
    return GG.Config.FreeGiftRewardConfig?.[giftindex]?.buycondition;
  }

  DoOneReceive(giftindex: number): boolean {
    return this.m_BuyIdList.get(giftindex) === RefundState.Claimable;
  }

  /** The place of the first gift that can be claimed, from 0; -1 if there is none. */
  GetReceiveIndex(): number {
    return this._placeOf((gift) => this.DoOneReceive(gift));
  }

  /** The same for the first that can be bought. */
  GetCanBuyIndex(): number {
    return this._placeOf((gift) => {
      // A missing condition counts as day 0 and level 0, so it holds nobody back.
      const { day = 0, lv = 0 } = this.GetBuyCondition(gift) ?? {};
      const isOffered = this.m_BuyIdList.get(gift) === RefundState.Offered;
      return isOffered && (GameServer.serverOpenDay ?? 0) >= day && GG.actorModel.level >= lv;
    });
  }

  /** Whether anything is still to be had. */
  isOffered(): boolean {
    // False before the first push too, as an empty map has no state to find.
    return [...this.m_BuyIdList.values()].some((state) => state !== RefundState.Claimed);
  }

  /**
   * Takes the row at place 0 for gift 1, so the table's rows must be numbered from 1 without gaps
   * and come in that order.
   */
  private _placeOf(test: (gift: number) => boolean): number {
    return rowsOf(GG.Config.FreeGiftRewardConfig).findIndex((_row, at) => test(at + 1));
  }

  private _take({ status = [], events }: Sproto['sc_refund_info_request']): void {
    // Overwrites by place: a list of two sets gifts 1 and 2 and leaves later ones as they were.
    for (const [at, state] of status.entries()) this.m_BuyIdList.set(at + 1, state);
    if (!events) {
      GG.MessageCenter.dispatch(MessageDef.ZEROPURCHASE_INFO);
      return;
    }
    // Three cases differ: no events at all keeps the progress and returns above, an empty list
    // wipes it, and a filled one replaces just the gifts it names.
    if (!events.length) this.m_GifList.clear();
    for (const { giftIndex = 0, value = 0 } of events) {
      const info = Object.assign(new ZeroPurchaseInfo(), { m_GifIndex: giftIndex, m_Day: value });
      this.m_GifList.set(giftIndex, info);
    }
    GG.MessageCenter.dispatch(MessageDef.ZEROPURCHASE_UPDATE);
  }
}
