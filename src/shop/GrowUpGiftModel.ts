import { rowsOf } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import './tables';

export interface GrowUpGift {
  id: number;
  /** By part: 1 when it was bought. */
  buyData: readonly number[];
}

/** Gifts for growing. */
export class GrowUpGiftModel extends BaseSystem {
  /** By id; empty until the server has told. */
  readonly m_GiftList = new Map<number, GrowUpGift>();

  getShowGift() {
    return rowsOf(GG.Config.growgiftBaseConfig).filter(({ Id }) => this.m_GiftList.has(Id));
  }

  isAllBuy(): boolean {
    return [...this.m_GiftList.values()].every(({ buyData }) => buyData.every(Boolean));
  }
}
