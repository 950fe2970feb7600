import { BaseSystem } from '../core/registry/BaseSystem';
import { GameServer } from '../core/time/GameServer';

export interface ConditionGift {
  index: number;
  type: number;
  /** 0 not bought, 1 bought, 2 taken. */
  status: number;
  /** Server seconds. */
  endtime: number;
}

const [bought, taken] = [1, 2];

/** Gifts that appear when a condition is met. */
export class ConditionGiftModel extends BaseSystem {
  /** By index and type, joined by "_". */
  readonly mGiftMap = new Map<string, ConditionGift>();

  /** Whether the gift can still be bought or taken. */
  IsShowIndex(key: string): boolean {
    const gift = this.mGiftMap.get(key);
    return gift !== undefined && gift.endtime >= GameServer.serverTime && gift.status !== taken;
  }

  /** Whether one that was bought waits to be taken. */
  IsRed(): boolean {
    return [...this.mGiftMap.values()].some(
      ({ status, endtime }) => status === bought && endtime >= GameServer.serverTime,
    );
  }
}
