import { rowsOf } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import type { Sproto } from '../net/schema';
import './tables';

export enum vipSpecType {
  /** Quick sweeps cost less. */
  addTime = 1,
}

const forever = -1;

/** Gifts that bring privileges, some of them for a time. */
export class VipModel extends BaseSystem {
  /** How many quick sweeps are done and allowed; absent until the player has looked at them. */
  sweepInfo: Sproto['cs_raid_sweep_info_response'] | undefined;
  /** Today's gift for those who have a privilege was taken. */
  isGetDailyReward = true;
  /** By gift: when it ends, in server seconds, -1 for never. */
  readonly specList = new Map<number, { time: number }>();

  isVipSpecEffect(privilege: vipSpecType): boolean {
    const gift = rowsOf(GG.Config.AddConfig).find(({ special }) => special?.includes(privilege));
    const { time = 0 } = this.specList.get(gift?.type ?? 0) ?? {};
    return time === forever || time > GameServer.serverTime;
  }
}
