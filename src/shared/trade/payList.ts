import { rowsOf } from '../../config/tables';
import { LocationProperty } from '../../core/host/LocationProperty';
import { launcher } from '../../core/host/launcher';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { PayItemType } from '../../recharge/constants/PayItemType';
import { PlatformType } from '../../recharge/constants/PlatformType';
import type { PayItemRow } from '../../recharge/tables';

/**
 * Whether something is sold on the player's platform. A list that begins with 1 names the only platforms, one that
 * begins with 0 those that are excluded; without a list it is sold everywhere.
 */
export function filterPlat(list: readonly number[] | undefined): boolean {
  if (!list?.length) return true;
  const [isOnly, ...platforms] = list;
  return platforms.includes(launcher().WindowData._GetPlatformId()) === Boolean(isOnly);
}

/** What is sold on the player's kind of device and on his platform. */
export function payItemsHere(): PayItemRow[] {
  const own = LocationProperty.isAndroidRecharge() ? PlatformType.ANDROID : PlatformType.IOS;
  const isForDevice = (type?: PlatformType) => type === PlatformType.BOTH || type === own;
  return rowsOf(GG.Config.PayItemsConfig).filter(({ exPingTai, qudao }) => isForDevice(exPingTai) && filterPlat(qudao));
}

/** The smallest pack of ingots for at least so many yuan, or else the largest. */
export function ingotsFor(yuan: number): PayItemRow | undefined {
  const sold = payItemsHere().filter(({ type }) => type === PayItemType.Ingots);
  return sold.find(({ cash }) => cash >= yuan) ?? sold.at(-1);
}

/** The activity whose offers are listed while it runs. */
const activityOfOffers = 60;
/** A month's card of this level is the last one. */
const lastMonthCard = 3;

function isOffered({ type }: PayItemRow): boolean {
  const { lifelong = 0, month = 0, moncardlv = 0 } = GG.FuliModel.FuliData ?? {};
  switch (type) {
    case PayItemType.LifelongCard:
      return lifelong <= 0;
    case PayItemType.MonthCard:
      return GG.RechargeModel.MaxRechargeNum > 0 && !(moncardlv >= lastMonthCard && month > 0);
    case PayItemType.Activity:
      return (GG.NewActivityModel.GetActivityDataById(activityOfOffers)?.endTime ?? 0) > GameServer.serverTime;
    default:
      return true;
  }
}

/** What the list of recharges shows now: cards and offers first, then the ingots, the smallest amount first. */
export function listedPayItems(): PayItemRow[] {
  const rows = payItemsHere().filter((row) => row.show === 1 && isOffered(row));
  return rows.sort((a, b) => (b.type ?? 0) - (a.type ?? 0) || (a.amount ?? 0) - (b.amount ?? 0));
}
