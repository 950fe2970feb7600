import { rowsOf } from '../config/tables';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import type { vipSpecType } from './constants/vipSpecType';
import './tables';

const forever = -1;

/** Gifts that bring privileges, some of them for a time. */
export class VipModel extends BaseSystem {
  /** How many quick sweeps are done and allowed; absent until the player has looked at them. */
  sweepInfo: Sproto['cs_raid_sweep_info_response'] | undefined;
  /** Today's gift for those who have a privilege was taken. */
  isGetDailyReward = true;
  /** By gift: when it ends, in server seconds, -1 for never. */
  readonly specList = new Map<number, { time: number }>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_vip_spec_gift_init, ({ list = [], rewardflag }) => {
      for (const { id = 0, time = 0 } of list) this.specList.set(id, { time });
      this.isGetDailyReward = rewardflag === 1;
      GG.MessageCenter.dispatch(MessageDef.VIP_SPECGIFT_INIT);
    });
  }

  /** Asks how many quick sweeps are left. */
  sendSweep(): void {
    this.Rpc(C2sProtocol.cs_raid_sweep_info, undefined, (info) => {
      this.sweepInfo = info;
      GG.MessageCenter.dispatch(MessageDef.SWEEP_HANG);
    });
  }

  isVipSpecEffect(privilege: vipSpecType): boolean {
    const gift = rowsOf(GG.Config.AddConfig).find(({ special }) => special?.includes(privilege));
    const { time = 0 } = this.specList.get(gift?.type ?? 0) ?? {};
    return time === forever || time > GameServer.serverTime;
  }
}
