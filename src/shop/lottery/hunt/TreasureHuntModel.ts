import { Checker, type Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { BitUtil } from '../../../core/helpers/BitUtil';
import { Claims } from '../../../core/helpers/Claims';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import { godRecruits, TreasureType } from '../../constants/TreasureType';
import '../../tables';

type Hunt = Sproto['luck_info'];

const { normal, high, hfhd, sxtx, qxlw, wjzs, qrsd, wjcb } = TreasureType;
/** These can be paid for without tokens. */
const sold: readonly number[] = [high, sxtx];
/** With these the player chooses what becomes of lesser generals. */
const sparing: readonly number[] = [normal, high, hfhd];
/** By camp. */
const ofCamps: readonly number[] = [qxlw, wjzs, qrsd, wjcb, godRecruits];
/** By now the window that shows what was drawn has opened, if there is one. */
const resultDelay = 1000;

/** Every kind of draw that the server offers: recruiting generals, and treasure hunts. */
export class TreasureHuntModel extends BaseSystem {
  /** What unlucky hunts have added up to. */
  luckPoint = 0;
  /** What recruiting has added up to, and a bit for each reward for it that was taken, from bit 1. */
  mLuckScore = 0;
  rewardFlag = 0;
  /** The kinds of generals that the last draw brought. */
  getHeroList: readonly number[] = [];
  /** Whether the window of a recruitment shows the new generals, so that no other needs to present them. */
  isRecruitReward = false;
  /** Lesser generals are dismissed right away. */
  isAutoResGeneral = false;
  /** By kind; empty until the server has told. */
  protected readonly treasureInfoList = this.perSignIn(new Map<number, Hunt>());
  private readonly _claims = new Claims();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_luck_info_list, this._init);
    this.regNetMsg(S2cProtocol.sc_one_luck_info, this._update);
    this.regNetMsg(S2cProtocol.sc_luck_ret, this._drawn);
  }

  protected override Init(): void {
    const tokens = this._rowOf(qxlw)?.drawcost;
    if (tokens) GG.UserBag.AddListenerItem(tokens.id, MessageDef.LOTTERY_ZXMS);
  }

  SendTreasure(lucktype: number, drawcnt: number): void {
    const auto = sparing.includes(lucktype) && { auto: this.isAutoResGeneral };
    this.Rpc(C2sProtocol.cs_luck_draw, { lucktype, drawcnt, ...auto });
  }

  /** Takes a reward for the score, counted from 1. */
  SendGetTreaReward(lucktype: number, index: number): void {
    this.Rpc(C2sProtocol.cs_luck_got_total_reward, { lucktype, index });
  }

  /** Takes the reward for recruiting that waits. */
  takeScoreReward(): void {
    const index = this.GetCanDrawStage();
    const rewards = this.mStageRewardArr.slice(index - 1, index);
    this._claims.send(
      `score${index}`,
      () => this.Rpc(C2sProtocol.cs_luck_got_total_reward, { lucktype: normal, index }),
      () => (BitUtil.Has(this.rewardFlag, index) ? rewards : []),
    );
  }

  GetTreasureInfo(kind: number): Hunt | undefined {
    return this.treasureInfoList.get(kind);
  }

  GetScore(kind: number): number {
    return this.GetTreasureInfo(kind)?.score ?? 0;
  }

  GetLuckPoint(): number {
    return this.luckPoint;
  }

  /** Which recruiting brings generals of a camp. */
  GetLotteryType(camp: number): number {
    return ofCamps[camp - 1] ?? 0;
  }

  /** The pool of prizes changes with the days of the server. */
  GetStageType(kind: number): number {
    const today = GameServer.serverOpenDay ?? 0;
    const row = this._rowOf(kind)?.luckType?.find(({ day }) => !day || (day[0] <= today && today <= day[1]));
    return row?.day ? row.type : kind;
  }

  // Costs

  /** The tokens for so many draws. */
  GetDrawItemData(kind: number, draws: number): Cost {
    const tokens = this._rowOf(kind)?.drawcost;
    return tokens ? { ...tokens, count: tokens.count * draws } : { type: 1, id: 0, count: 0 };
  }

  GetDrawCost(kind: number, draws: number): Cost | undefined {
    const { drawcost, money, tenmoney } = this._rowOf(kind) ?? {};
    if (sold.includes(kind) && !this.CheckTreasureItemRp(kind, draws)) return money ?? tenmoney;
    return drawcost && this.GetDrawItemData(kind, draws);
  }

  /** Whether there are tokens for so many draws. */
  CheckTreasureItemRp(kind: number, draws = 1): boolean {
    return this._rowOf(kind)?.drawcost !== undefined && Checker.Data(this.GetDrawItemData(kind, draws), false);
  }

  GetIsFree(kind: number): boolean {
    return (this.GetTreasureInfo(kind)?.freetime ?? Infinity) <= GameServer.serverTime;
  }

  /** Updates the red dots a second later. */
  CheckTreasureRp(kind: number): boolean {
    return (this.GetTreasureInfo(kind)?.freetime ?? Infinity) < GameServer.serverTime;
  }

  /** Whether the next draw is free, or there are tokens for it. */
  IsShowRp(kind: number): boolean {
    return this._rowOf(kind)?.drawcost !== undefined && (this.GetIsFree(kind) || this.CheckTreasureItemRp(kind));
  }

  // Rewards for recruiting, counted from 1

  get mStageScoreArr(): readonly number[] {
    return this._stages.map(([score]) => score);
  }

  get mStageRewardArr(): readonly Cost[] {
    return this._stages.map(([, reward]) => reward);
  }

  GetStageNum(): number {
    return this._stages.length;
  }

  CanDrawByIndex(stage: number): boolean {
    const { rewardCondition = Infinity } = GG.Config.LuckBaseConfig ?? {};
    const isReached = this.mLuckScore >= (this._stages[stage - 1]?.[0] ?? Infinity);
    return isReached && GG.RechargeModel.getTotalMoney() >= rewardCondition && !BitUtil.Has(this.rewardFlag, stage);
  }

  /** Whether a reward waits. */
  CanDraw(): boolean {
    return this._stages.some((_, at) => this.CanDrawByIndex(at + 1));
  }

  /** The first one that waits or is yet to be reached; 0 before the first score, and when there is none. */
  GetCanDrawStage(): number {
    const { mStageScoreArr: scores, mLuckScore: score } = this;
    if (score < (scores[0] ?? Infinity)) return 0;
    return scores.findIndex((needed, at) => needed > score || this.CanDrawByIndex(at + 1)) + 1;
  }

  private get _stages() {
    return GG.Config.LuckBaseConfig?.luckreward ?? [];
  }

  private _rowOf(kind: number) {
    return GG.Config.LuckTypeConfig?.[kind];
  }

  private _init({
    luck_list = [],
    luckpoint = 0,
    score = 0,
    rewardflag = 0,
  }: Sproto['sc_luck_info_list_request']): void {
    for (const hunt of luck_list) this.treasureInfoList.set(hunt.lucktype ?? 0, hunt);
    this.luckPoint = luckpoint;
    this.mLuckScore = score;
    this.rewardFlag = rewardflag;
    GG.MessageCenter.dispatch(MessageDef.LUCK_TREASURE_INIT);
  }

  private _update({ luck_info: hunt, score = 0, rewardflag = 0 }: Sproto['sc_one_luck_info_request']): void {
    const before = this.GetTreasureInfo(hunt?.lucktype ?? 0);
    this.mLuckScore = score;
    this.rewardFlag = rewardflag;
    this._claims.check();
    if (!hunt || !before) return;
    this.treasureInfoList.set(hunt.lucktype ?? 0, hunt);
    const { MessageCenter } = GG;
    if (hunt.stage !== before.stage) MessageCenter.dispatch(MessageDef.LUCK_STAGE_UPDATE);
    if (hunt.rewardflag !== before.rewardflag) MessageCenter.dispatch(MessageDef.LUCK_REWARDFLAG_UPDATE);
    MessageCenter.dispatch(MessageDef.LUCK_RESULT_UPDATE);
  }

  private _drawn(result: Sproto['sc_luck_ret_request']): void {
    this.getHeroList = (result.rewards ?? []).flatMap(({ id = 0 }) => {
      const kind = GG.GetItem(id)?.relationid ?? 0;
      return GG.Config.petBiographyConfig?.[kind] ? [kind] : [];
    });
    this.isRecruitReward = true;
    TimerManager.ins().doTimer(resultDelay, 1, this._forget, this);
    GG.MessageCenter.dispatch(MessageDef.LUCK_RET_ANIM, result);
  }

  /** Clears the flag: some draws have no window for generals, or the player has left before the result. */
  private _forget(): void {
    if (!GG.ViewManager.isShow('GeneralRecruitResultPanel')) this.isRecruitReward = false;
  }
}
