import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import { GameServer } from '../../core/time/GameServer';
import type { PillRow } from '../tables';

/** Until when the pills of one kind can be used, in server seconds; 0 without any that ends. */
export const endOfPill = (pill: number): number =>
  Math.max(0, ...GG.UserBag.getItemsById(pill).map(({ invalidtime }) => invalidtime));

/** Pills come with recharges: where nothing may cost money, there are none to be had. */
export const canGetPills = (): boolean => !LocationProperty.UnRecharge();

/** Until when the pills of a growth system are shown, in milliseconds of the server; 0 for not at all. */
export function endOfPills(pills: readonly number[], day: number): number {
  const held = pills.filter((pill) => GG.UserBag.GetCount(pill) > 0);
  if (held.length) return 1000 * Math.max(...held.map(endOfPill));
  return canGetPills() && GameServer.serverOpenDay === day ? (GameServer.dayEndTime ?? 0) : 0;
}

/** A pill does most in the stage for which it was made. */
export function questionOf({ level = 0, tips1, tips2, tips3, value }: PillRow, stage: number): string {
  if (stage < level) return StringUtils.FormatS(tips1, level);
  return stage > level ? StringUtils.FormatS(tips3, level, value?.[0]?.count ?? 0) : (tips2 ?? '');
}
