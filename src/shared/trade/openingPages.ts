import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import '../../recharge/tables';

/** Which pages among the events at a server's opening have something to offer. */

const isBefore = (day: number | undefined): boolean =>
  !LocationProperty.UnRecharge() && (GameServer.serverOpenDay ?? Infinity) < (day ?? 0);

/** Rewards for all that was recharged. */
export const isTotalRechargeShown = (): boolean => isBefore(GG.Config.FirstRechargeBaseConfig?.overday2);

/** Rewards for recharging day after day. */
export const isLianXuRechargeShown = (): boolean => isBefore(GG.Config.FirstRechargeBaseConfig?.overday1);

/** The growth fund. */
export function isFundShown(): boolean {
  const { serverOpenDay: day = 0 } = GameServer;
  const [first, end] = GG.Config.WelfareBaseConfig?.maillifetime1 ?? [Infinity, 0];
  return first <= day && day < end;
}
