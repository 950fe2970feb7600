import { whenFree } from '../../core/display/whenFree';
import { MessageDef } from '../../core/events/MessageDef';
import type { RewardEntry } from '../../core/helpers/Util';
import { MoneyConst } from '../../core/money/MoneyConst';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { PlayFunTipAtictyType } from '../../hud/field/constants/PlayFunTipAtictyType';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { QuizPhase } from './AnswerController';
import type { RankPrize } from './tables';

/** What the quiz says and asks, and what its places are worth. */
export class AnswerManage extends BaseSystem {
  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_answer_info, this._update);
    this.regNetMsg(S2cProtocol.sc_answer_update, this._update);
    this.regNetMsg(S2cProtocol.sc_answer_reward, (result) => {
      GG.MessageCenter.dispatch(MessageDef.ANSWER_REWARD);
      whenFree(() => GG.ViewManager.open('AnswerResultLayer', result));
      this._update({ type: QuizPhase.None });
    });
    this.regNetMsg(S2cProtocol.sc_answer_rank_res, ({ rank = [] }) => GG.ViewManager.open('AnswerRankWin', rank));
  }

  /** Asks for the state of the quiz. */
  openAnswer(): void {
    this.Rpc(C2sProtocol.cs_answer_answer_ui);
  }

  /** The question's number, and the chosen place from 1 on. */
  sendAnswer(no: number, answer: number): void {
    this.Rpc(C2sProtocol.cs_answer_answer, { no, answer });
  }

  /** Asks for the ranking, which opens when it arrives. */
  sendRetRank(): void {
    this.Rpc(C2sProtocol.cs_answer_answer_rank);
  }

  GetRewardByRank(rank: number): RewardEntry[] {
    return [
      { type: 0, id: MoneyConst.gold, count: this.GetRankPerc(rank) },
      { type: 0, id: MoneyConst.yuanbao, count: this.GetRankPerc2(rank) },
      { type: 0, id: MoneyConst.SoldierExp, count: this.GetRankPerc3(rank) },
    ];
  }

  /** The gold for a place. */
  GetRankPerc(rank: number): number {
    return prizeOf(GG.Config.AnswerBaseConfig?.rankperc, rank);
  }

  /** The ingots for a place. */
  GetRankPerc2(rank: number): number {
    return prizeOf(GG.Config.AnswerBaseConfig?.rankperc2, rank);
  }

  /** The experience of the generals for a place. */
  GetRankPerc3(rank: number): number {
    return prizeOf(GG.Config.AnswerBaseConfig?.rankperc3, rank);
  }

  /** Whether the quiz runs without the player. */
  CheckAnswerRedPoint(): boolean {
    return GG.AnswerController.bOpenAnswer() && GG.AnswerController.joinTime <= 0;
  }

  private _update(news: Parameters<typeof GG.AnswerController.updateAnswer>[0]): void {
    GG.AnswerController.updateAnswer(news);
    GG.MessageCenter.dispatch(MessageDef.ANSWER_CHANGE, PlayFunTipAtictyType.ANSWER);
  }
}

const prizeOf = (prizes: readonly RankPrize[] = [], rank: number): number =>
  prizes.find(([first, last]) => first <= rank && rank <= last)?.[2] ?? 0;
