import { rowsOf } from '../../../config/tables';
import type { Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { BitUtil } from '../../../core/helpers/BitUtil';
import { Claims } from '../../../core/helpers/Claims';
import type { RewardEntry } from '../../../core/helpers/Util';
import { toRewards } from '../../../core/money/toRewards';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import { TurntableType } from '../../constants/TurntableType';
import { WheelDraw } from '../WheelDraw';
import '../../schema';
import '../../tables';
import type { RoundStageRow } from '../../tables';

type Turntable = Sproto['turntable'];

/** What a turntable costs, by the table's fields that end with its number. */
interface TurntableCosts {
  draw: Pick<Cost, 'id' | 'count'> | undefined;
  change: Pick<Cost, 'id' | 'count'> | undefined;
  /** How often its prizes can be changed for nothing in a day. */
  freeChanges: number;
}

/** The lucky turntables. The server draws; the prize is claimed once the wheel has shown it. */
export class LuckturntableModel extends BaseSystem {
  /** Empty until the server has told. */
  readonly lucklist = this.perSignIn(new Map<TurntableType, Turntable>());
  /** Today's gifts for recharges: how often each was paid, and how often it was taken. */
  luckRecharge: readonly Sproto['common_counts'][] = [];
  /** Who has won what on the turntable that was asked for last, the latest first. */
  mRecordList: readonly Sproto['turntable_record'][] = [];
  /** What was drawn and not shown yet. */
  mChooseItems: readonly Cost[] = [];
  readonly draw = new WheelDraw(() => this.sendGetReward());
  private readonly _claims = new Claims();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_luck_round_info, ({ lucklist = [], rechargeinfo = [] }) => {
      for (const [at, turntable] of lucklist.entries()) this.lucklist.set(at + 1, turntable);
      this.luckRecharge = rechargeinfo;
      this._claims.check();
      GG.MessageCenter.dispatch(MessageDef.LUCK_TURNTABLE_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_luck_round_records, ({ recordlist = [] }) => {
      this.mRecordList = recordlist;
      GG.MessageCenter.dispatch(MessageDef.LUCK_TURNTABLE_RECORD);
    });
  }

  costsOf(type: TurntableType): TurntableCosts {
    const rules = GG.Config.LuckyRoundTinyConfig;
    if (type === TurntableType.LuckTB) {
      return { draw: rules?.rewardcost1, change: rules?.rushdcost1, freeChanges: rules?.freetimes1 ?? 0 };
    }
    return { draw: rules?.rewardcost2, change: rules?.rushdcost2, freeChanges: rules?.freetimes2 ?? 0 };
  }

  /** Its rewards for luck, from the first. */
  stagesOf(type: TurntableType): RoundStageRow[] {
    return rowsOf(GG.Config.LuckyRoundProConfig?.[type]).sort((one, other) => one.index - other.index);
  }

  /** Whether there are tokens for so many draws. */
  DoRemainTimes(type: TurntableType, draws = 1): boolean {
    const { draw } = this.costsOf(type);
    return draw !== undefined && GG.UserBag.GetCount(draw.id) >= draw.count * draws;
  }

  /** Whether a reward for luck waits. */
  DoProRedPoint(type: TurntableType): boolean {
    const { luckval = -1, rewardflag = 0 } = this.lucklist.get(type) ?? {};
    return this.stagesOf(type).some(({ index, value }) => luckval >= value && !BitUtil.Has(rewardflag, index));
  }

  // Draws

  /** With `delay` 1 the prize waits for the wheel, with 0 it comes at once. */
  sendDraw(lucktype: TurntableType, delay: 0 | 1, count: number): void {
    const isSent = this.Rpc(C2sProtocol.cs_luck_round_draw, { lucktype, delay, count }, (reply) => {
      if (reply?.ret) this._drawn(lucktype, delay === 1, reply);
    });
    if (isSent) this.draw.begin();
  }

  /** Claims the prize, and shows it. `draw` knows when. */
  sendGetReward(): void {
    this.Rpc(C2sProtocol.cs_luck_got_round_reward);
    this.ShowRewardTips();
  }

  ShowRewardTips(): void {
    const prizes = this.mChooseItems;
    this.mChooseItems = [];
    if (prizes.length) GG.UserTips.showGetRewardTips(prizes);
  }

  /** Puts other prizes on the wheel. */
  freshReward(lucktype: TurntableType): void {
    this.Rpc(C2sProtocol.cs_luck_round_refresh, { lucktype });
  }

  /** Takes a reward for luck. */
  SendProReward(lucktype: TurntableType, index: number): void {
    this.Rpc(C2sProtocol.cs_luck_round_got_pro_reward, { lucktype, index });
  }

  SendGetRecord(lucktype: TurntableType): void {
    this.Rpc(C2sProtocol.cs_luck_round_get_records, { lucktype });
  }

  private _drawn(type: TurntableType, isHeld: boolean, reply: Sproto['cs_luck_round_draw_response']): void {
    const { index = 1, givenlist = [], luckval = 0, rewards } = reply;
    const turntable = this.lucklist.get(type);
    if (turntable) this.lucklist.set(type, { ...turntable, givenlist, luckval });
    this.mChooseItems = [...this.mChooseItems, ...toRewards(rewards)];
    GG.MessageCenter.dispatch(MessageDef.LUCK_TURNTABLE_UPDATE, index - 1);
    this.draw.answered(isHeld);
    if (!isHeld) this.ShowRewardTips();
    this.SendGetRecord(type);
  }

  // Today's gifts

  /** Whether a gift was paid and not taken yet. */
  isCanGetReward(gift: number): boolean {
    const { count = 0, rewardcnt } = this._giftOf(gift) ?? {};
    return rewardcnt !== undefined && count > rewardcnt;
  }

  /** How often a gift was taken today. */
  buyTimes(gift: number): number {
    return this._giftOf(gift)?.rewardcnt ?? 0;
  }

  /** The reply does not contain the rewards, so they are given here. */
  sendDailyReward(gift: number, reward: readonly RewardEntry[]): void {
    const before = this.buyTimes(gift);
    this._claims.send(
      `gift${gift}`,
      () => this.Rpc(C2sProtocol.cs_luck_got_recharge_reward, { index: gift }),
      () => (this.buyTimes(gift) > before ? reward : []),
    );
  }

  private _giftOf(gift: number): Sproto['common_counts'] | undefined {
    return this.luckRecharge.find(({ index }) => index === gift);
  }
}
