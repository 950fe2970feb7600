import { BaseSystem } from '../core/registry/BaseSystem';

/** Where the player stands in one kind of treasure hunt. */
export interface TreasureInfo {
  lucktype: number;
  /** When the next draw costs nothing, in server seconds. */
  freetime: number;
}

/** The treasure hunts and what they paid out. */
export class TreasureHuntModel extends BaseSystem {
  /** What unlucky hunts have added up to. */
  luckPoint = 0;
  /** What recruiting has added up to, and a bit for each reward for it that was taken, from bit 1. */
  mLuckScore = 0;
  rewardFlag = 0;
  /** By kind; empty until the server has told. */
  protected readonly infos = new Map<number, TreasureInfo>();

  GetTreasureInfo(kind: number): TreasureInfo | undefined {
    return this.infos.get(kind);
  }
}
