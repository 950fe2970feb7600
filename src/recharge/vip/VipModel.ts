import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import type { vipSpecType } from '../constants/vipSpecType';
import './tables';

/** When a gift's privileges end, in server seconds; `forever` for never. */
type PrivilegeGift = Sproto['vip_spec_gift'];

const forever = -1;

/** Gifts that bring privileges, some of them for a time. */
export class VipModel extends BaseSystem {
  static readonly forever = forever;

  /** How many quick sweeps are done and allowed; absent until the player has looked at them. */
  sweepInfo: Sproto['cs_raid_sweep_info_response'] | undefined;
  /** 1 once the player has seen the window of the quick sweeps. */
  sweepui = 0;
  /** Today's gift was taken. */
  isGetDailyReward = true;
  /** By gift. */
  readonly specList = this.perSignIn(new Map<number, { id: number; time: number }>());

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_vip_spec_gift_init, this._doVipSpecGiftInit);
    this.regNetMsg(S2cProtocol.sc_vip_spec_gift_update, this._doVipSpecGiftUpdate);
  }

  /** Buys a gift for ingots. */
  sendBuySpec(id: number): void {
    this.Rpc(C2sProtocol.cs_vip_spec_gift_buy, { id });
  }

  /** Buys the first VIP level. */
  sendActiveVipReward(): void {
    this.Rpc(C2sProtocol.cs_vip_active_awards);
  }

  sendOpenView(): void {
    this.Rpc(C2sProtocol.cs_vip_spec_gift_set_sweepui, undefined, (reply) => {
      if (reply?.ret) this.sweepui = 1;
    });
  }

  /** Quick sweeps begin anew. */
  override OnDayTimer(): void {
    if (this.sweepInfo) this.sendSweep();
  }

  /** Asks how many quick sweeps are left. */
  sendSweep(): void {
    this.Rpc(C2sProtocol.cs_raid_sweep_info, undefined, (info) => {
      this.sweepInfo = info;
      GG.MessageCenter.dispatch(MessageDef.SWEEP_HANG);
    });
  }

  /** Only the first gift with the privilege counts. */
  isVipSpecEffect(privilege: vipSpecType): boolean {
    const gift = rowsOf(GG.Config.AddConfig).find(({ special }) => special?.includes(privilege));
    return gift !== undefined && this.isGiftInEffect(gift.type);
  }

  isGiftInEffect(gift: number): boolean {
    const { time = 0 } = this.specList.get(gift) ?? {};
    return time === forever || time > GameServer.serverTime;
  }

  protected _doVipSpecGiftInit(push: Sproto['sc_vip_spec_gift_init_request']): void {
    const { list = [], rewardflag, sweepui = 0 } = push;
    this.sweepui = sweepui;
    for (const gift of list) this._keep(gift);
    this.isGetDailyReward = rewardflag === 1;
    GG.MessageCenter.dispatch(MessageDef.VIP_SPECGIFT_INIT);
  }

  protected _doVipSpecGiftUpdate({ data = {} }: Sproto['sc_vip_spec_gift_update_request']): void {
    this._keep(data);
    GG.MessageCenter.dispatch(MessageDef.VIP_SPECGIFT_UPDATE);
  }

  private _keep({ id = 0, time = 0 }: PrivilegeGift): void {
    this.specList.set(id, { id, time });
  }
}
