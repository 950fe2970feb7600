import type { Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import { vipSpecType } from '../../recharge/constants/vipSpecType';

export interface SweepOffer {
  isPrivileged: boolean;
  /** Quick sweeps that are left today, and how many a day has. */
  left: number;
  allowed: number;
  /** Of the next one, or of the last when none is left; absent without a row for it. */
  price: Cost | undefined;
}

/** What the server told last of the quick sweeps. Before it has, none is left. */
export function sweepOffer(): SweepOffer {
  const { can_sweep: allowed = 0, has_sweep = 0 } = GG.VipModel.sweepInfo ?? {};
  const done = Math.min(has_sweep, allowed);
  const isPrivileged = GG.VipModel.isVipSpecEffect(vipSpecType.addTime);
  const row = GG.Config.ChapterssweepeConfig?.[Math.min(done + 1, allowed)];
  return { isPrivileged, left: allowed - done, allowed, price: (isPrivileged ? row?.cost2 : row?.cost1)?.[0] };
}

/** Tickets in the bag; each is good for one sweep. */
export function ticketCount(): number {
  const ticket = GG.Config.ChaptersCommonConfig?.sweepcost[0];
  return ticket ? GG.UserBag.GetCount(ticket.id) : 0;
}
