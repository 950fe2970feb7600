import { rowsOf } from '../../../config/tables';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { MessageDef } from '../../../core/events/MessageDef';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { hasEnded } from '../../../shared/trade/isOver';
import type { GrowthPackRow } from './tables';
import './schema';

export interface GrowUpGift {
  id: number;
  /** By part: 1 when it was bought. */
  buyData: readonly number[];
  /** Server seconds. */
  endtime: number;
}

const lightGreen = 0x32ff00;

/** Packs for growing, sold part by part for money or ingots. */
export class GrowUpGiftModel extends BaseSystem {
  /** By id; packs whose function is locked are left out until the server tells of them again. */
  readonly m_GiftList = this.perSignIn(new Map<number, GrowUpGift>());

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_gift_bag_init, ({ list = [] }) => {
      for (const { id = 0, buyData = [], endtime = 0 } of list) this._keep({ id, buyData, endtime });
      GG.MessageCenter.dispatch(MessageDef.XIANGOU_INFO);
    });
  }

  SendBuy(id: number, index: number): void {
    this.Rpc(C2sProtocol.cs_gift_bag_buy, { id, index });
  }

  /** Whether the part at this place can still be bought. */
  hasBuy(id: number, position: number): boolean {
    return this.m_GiftList.get(id)?.buyData[position] === 0;
  }

  getShowGift(): GrowthPackRow[] {
    return rowsOf(GG.Config.growgiftBaseConfig).filter(({ Id }) => this.m_GiftList.has(Id));
  }

  isAllBuy(): boolean {
    return [...this.m_GiftList.values()].every(({ buyData }) => buyData.every(Boolean));
  }

  /** Whether a part can be bought that has not ended. */
  hasOffer(): boolean {
    return [...this.m_GiftList.values()].some((gift) => !hasEnded(gift) && !gift.buyData.every(Boolean));
  }

  /** Rich text. */
  getTimeString(id: number): string {
    const { endtime = 0 } = this.m_GiftList.get(id) ?? {};
    const left = Math.max(0, Math.floor(endtime - GameServer.serverTime));
    return `剩余时间：${StringUtils.addColor(DateUtils.format_16(left * 1000), lightGreen)}`;
  }

  private _keep(gift: GrowUpGift): void {
    const row = GG.Config.growgiftBaseConfig?.[gift.id];
    if (!row || (row.openid && !Deblocking.IsDeblocking(row.openid))) return;
    const before = this.m_GiftList.get(gift.id)?.buyData ?? [];
    this.m_GiftList.set(gift.id, gift);
    // The parts that are sold now, and were not, have just come.
    const bought = (GG.Config.growgiftConfig?.[gift.id] ?? []).filter(
      (_, at) => before[at] === 0 && gift.buyData[at] === 1,
    );
    if (bought.length) GG.UserTips.showGetRewardTips(bought.flatMap(({ reward }) => reward));
  }
}
