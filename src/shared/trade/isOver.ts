import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';

/**
 * Whether an offer has ended; tells the player if so. The window may be outdated, and nobody should pay in vain. An
 * unknown end counts as later.
 */
export function isOver({ endtime }: { endtime: number }): boolean {
  const isPast = endtime > 0 && endtime <= GameServer.serverTime;
  if (isPast) GG.UserTips.showTips('活动已过期');
  return isPast;
}
