import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { BitUtil } from '../../../core/helpers/BitUtil';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import { TurntableType } from '../../constants/TurntableType';
import '../../schema';
import '../../tables';

/** The lucky turntables. */
export class LuckturntableModel extends BaseSystem {
  /** Empty until the server has told. */
  readonly lucklist = new Map<TurntableType, Sproto['turntable']>();
  /** Today's gifts for recharges: how often each was paid, and how often it was taken. */
  luckRecharge: readonly Sproto['common_counts'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_luck_round_info, ({ lucklist = [], rechargeinfo = [] }) => {
      for (const [at, turntable] of lucklist.entries()) this.lucklist.set(at + 1, turntable);
      this.luckRecharge = rechargeinfo;
      GG.MessageCenter.dispatch(MessageDef.LUCK_TURNTABLE_INFO);
    });
  }

  /** Whether there are tokens for so many draws. */
  DoRemainTimes(type: TurntableType, draws = 1): boolean {
    const { rewardcost1, rewardcost2 } = GG.Config.LuckyRoundTinyConfig ?? {};
    const cost = type === TurntableType.LuckTB ? rewardcost1 : rewardcost2;
    return cost !== undefined && GG.UserBag.GetCount(cost.id) >= cost.count * draws;
  }

  /** Whether a reward for luck waits. */
  DoProRedPoint(type: TurntableType): boolean {
    const { luckval = -1, rewardflag = 0 } = this.lucklist.get(type) ?? {};
    return rowsOf(GG.Config.LuckyRoundProConfig?.[type]).some(
      ({ index, value }) => luckval >= value && !BitUtil.Has(rewardflag, index),
    );
  }

  /** Whether a gift was paid and not taken yet. */
  isCanGetReward(gift: number): boolean {
    const { count = 0, rewardcnt } = this._giftOf(gift) ?? {};
    return rewardcnt !== undefined && count > rewardcnt;
  }

  /** How often a gift was taken today. */
  buyTimes(gift: number): number {
    return this._giftOf(gift)?.rewardcnt ?? 0;
  }

  sendDailyReward(gift: number): void {
    this.Rpc(C2sProtocol.cs_luck_got_recharge_reward, { index: gift });
  }

  private _giftOf(gift: number): Sproto['common_counts'] | undefined {
    return this.luckRecharge.find(({ index }) => index === gift);
  }
}
