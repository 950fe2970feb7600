import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';

interface Offer {
  /** Server seconds; an unknown end, 0, counts as later. */
  endtime: number;
}

export const hasEnded = ({ endtime }: Offer): boolean => endtime > 0 && endtime <= GameServer.serverTime;

/** The same, and the player is told. His window may be outdated, and nobody should pay in vain. */
export function isOver(offer: Offer): boolean {
  const isPast = hasEnded(offer);
  if (isPast) GG.UserTips.showTips('活动已过期');
  return isPast;
}
