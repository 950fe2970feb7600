import { Deblocking } from '../../core/deblocking/Deblocking';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { KuaFuGuideUtil } from './KuaFuGuideUtil';

/** Leads players once through what is shared by several servers. */
export class KuaFuGuideModel extends BaseSystem {
  /** The guides that the player has gone through, as the server knows them. */
  guideList: readonly number[] = [];
  guideItem!: KuaFuGuideUtil;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_common_guide_info, ({ guidelist = [] }) => {
      this.guideList = guidelist;
      GG.MessageCenter.dispatch(MessageDef.GUILDWAR_STATUS_UPDATE);
    });
  }

  protected override Init(): void {
    this.guideItem = new KuaFuGuideUtil();
  }

  /** Begins a guide, unless the player knows it or its function is locked. */
  TriggerGuide(guideId: number): void {
    const first = GG.Config.VipGuideConfig[guideId]?.[0];
    if (!first || this.CheckGuideFinish(guideId)) return;
    if (!first.openid || Deblocking.Check(first.openid, true)) this.guideItem.Start(guideId);
  }

  SendGuideFinish(guideId: number): void {
    this.Rpc(C2sProtocol.sc_common_guide_finish, { guideid: guideId });
  }

  CheckGuideFinish(guideId: number): boolean {
    return this.guideList.includes(guideId);
  }

  /** Whether a tap beside the control does something. */
  GetGuideType(guideId: number): number | undefined {
    return GG.Config.VipGuideConfig[guideId]?.[0]?.guidetype;
  }
}
