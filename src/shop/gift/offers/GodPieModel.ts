import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GameServer } from '../../../core/time/GameServer';

export interface GodPieOffer {
  /** Server seconds. */
  startTime: number;
  endTime: number;
  awards: readonly { buycount: number }[];
  /** How often each award was taken. */
  getnum: readonly number[];
}

/** The god's gift draw. */
export class GodPieModel extends BaseSystem {
  /** As they arrived; empty until the server has told. */
  protected readonly m_Infos: GodPieOffer[] = [];

  IsActOpen({ startTime, endTime }: GodPieOffer): boolean {
    const now = GameServer.serverTime;
    return startTime <= now && now <= endTime;
  }

  /** Whether every award was taken as often as it can be. */
  IsGotten({ awards, getnum }: GodPieOffer): boolean {
    return awards.every(({ buycount }, at) => (getnum[at] ?? 0) >= buycount);
  }

  /** The offers from which something can be had. */
  TopDataProvider(): GodPieOffer[] {
    return this.m_Infos.filter((offer) => this.IsActOpen(offer) && !this.IsGotten(offer));
  }
}
