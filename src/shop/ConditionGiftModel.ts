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

const bought = 1;

/** Gifts that appear when a condition is met. */
export class ConditionGiftModel extends BaseSystem {
  /** By index and type, joined by "_". */
  readonly mGiftMap = new Map<string, ConditionGift>();

  /** Whether one that was bought waits to be taken. */
  IsRed(): boolean {
    return [...this.mGiftMap.values()].some(
      ({ status, endtime }) => status === bought && endtime >= GameServer.serverTime,
    );
  }
}
