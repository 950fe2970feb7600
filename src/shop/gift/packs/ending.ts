import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';

/**
 * Says so when an offer has ended: what is shown of it may be older, and nobody is to pay for nothing. One whose end is
 * not known goes on.
 */
export function isOver({ endtime }: { endtime: number }): boolean {
  const isPast = endtime > 0 && endtime < GameServer.serverTime;
  if (isPast) GG.UserTips.showTips('活动已过期');
  return isPast;
}
