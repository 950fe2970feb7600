import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';

/** Until when the pills of one kind can be used, in server seconds; 0 without any that ends. */
export const endOfPill = (pill: number): number =>
  Math.max(0, ...GG.UserBag.getItemsById(pill).map(({ invalidtime }) => invalidtime));

/** Until when the pills of a growth system are shown, in milliseconds of the server; 0 for not at all. */
export function endOfPills(pills: readonly number[], day: number): number {
  const held = pills.filter((pill) => GG.UserBag.GetCount(pill) > 0);
  if (held.length) return 1000 * Math.max(...held.map(endOfPill));
  return GameServer.serverOpenDay === day ? (GameServer.dayEndTime ?? 0) : 0;
}
