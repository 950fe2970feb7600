import { rowsOf } from '../../config/tables';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockType } from '../../core/deblocking/DeblockType';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { BitUtil } from '../../core/helpers/BitUtil';
import { Claims } from '../../core/helpers/Claims';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import '../../recharge/vip/tables';

/** The player's VIP level, its reward, and the gifts that each level offers. */
export class UserVip extends BaseSystem {
  static readonly MAX_LV = 12;
  /** Whether the player has yet to look at the VIP levels. */
  static fristTap = true;

  lv = 0;
  exp = 0;
  /** The level's reward: whether there is one, and 0 until it was taken. */
  otherreward = 0;
  state = 0;
  /** A bit for each level whose gift was bought. */
  vipBuyGiftState = 0;
  private readonly _claims = new Claims();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_vip_update_data, this.doUpdateVipData);
  }

  updateVIPLv(level: number): void {
    if (level === this.lv) return;
    this.lv = level;
    GG.MessageCenter.dispatch(MessageDef.VIP_LEVEL_CHANGE);
    Deblocking.Update(DeblockType.VIP);
  }

  /** Whether the level's reward waits, or a gift that the player has not seen. */
  VipPreviewRed(): boolean {
    if (this.hasReward()) return true;
    const isForSale = ({ id }: { id: number }) => id <= this.lv && !this.hasGift(id);
    return UserVip.fristTap && rowsOf(GG.Config.VipConfig).some(isForSale);
  }

  /** Whether the level's reward waits. */
  hasReward(): boolean {
    return this.lv > 0 && this.otherreward === 1 && !this.state;
  }

  /** Whether the gift of a level was bought. */
  hasGift(level: number): boolean {
    return BitUtil.Has(this.vipBuyGiftState, level);
  }

  sendGetAwards(): void {
    // Read before the request, since his level may rise before the reply.
    const { rewards = [] } = GG.Config.VipConfig?.[this.lv] ?? {};
    this._claims.send(
      'level',
      () => this.Rpc(C2sProtocol.cs_vip_get_awards),
      () => (this.state ? rewards : []),
    );
  }

  sendBuyGift(vipLv: number): void {
    this._claims.send(
      `gift${vipLv}`,
      () => this.Rpc(C2sProtocol.cs_vip_buy_gifts, { vipLv }),
      () => (this.hasGift(vipLv) ? (GG.Config.VipConfig?.[vipLv]?.sellpool ?? []) : []),
    );
  }

  /** Takes the gift of the day, which belongs to the privileges. */
  sendXuanNvAwards(lv = 0): void {
    this.Rpc(C2sProtocol.cs_vip_get_other_awards, { lv }, (reply) => {
      if (!reply?.ret) return;
      GG.VipModel.isGetDailyReward = reply.rewardflag === 1;
      noteChange(GG.VipModel);
      GG.MessageCenter.dispatch(MessageDef.VIP_SPECGIFT_UPDATE);
    });
  }

  protected doUpdateVipData(push: Sproto['sc_vip_update_data_request']): void {
    const { lv = 0, exp = 0, state = 0, otherreward = 0, vipBuyGiftState = 0 } = push;
    const before = { lv: this.lv, exp: this.exp, state: this.state, vipBuyGiftState: this.vipBuyGiftState };
    Object.assign(this, { exp, state, otherreward, vipBuyGiftState });
    this.updateVIPLv(lv);
    const { MessageCenter } = GG;
    if (exp !== before.exp) MessageCenter.dispatch(MessageDef.UPDATA_VIP_EXP);
    if (state !== before.state) MessageCenter.dispatch(MessageDef.VIP_DAILYREWARD);
    if (vipBuyGiftState !== before.vipBuyGiftState) MessageCenter.dispatch(MessageDef.VIP_GIFT_REWARD);
    MessageCenter.dispatch(MessageDef.UPDATA_VIP_AWARDS);
    this._claims.check();
  }
}
