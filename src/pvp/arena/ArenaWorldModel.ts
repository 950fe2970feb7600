import type { Cost } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';

type Side = Sproto['kfarena_match_info'];
type Target = Sproto['arena_target_data'];

/** A box for every few matches of a day. */
export const [boxesOfDay, matchesOfBox] = [4, 5];

const { ARENAWORLD_UPDATE, ARENAWORLD_MATCH, ARENAWORLD_RECORD, ARENAWORLD_STAGE, COMMON_RANK_UPDATE } = MessageDef;

/** The arena of all servers, which is open at certain times. Victories bring score, and the score a place. */
export class ArenaWorldModel extends BaseSystem {
  isOpen = false;
  /** Server second at which it closes. */
  endTime = 0;
  /** Victories in a row. */
  winNum = 0;
  /** Matches left today. */
  challenge = 0;
  /** The player's place, 0 or -1 for none. */
  myRank = 0;
  myScore = 0;
  /** The best players. */
  targets: readonly Target[] = [];
  /** By score. */
  rankList: readonly Sproto['arenaking_rank_data'][] = [];
  /** Matches bought today. */
  buyTimes = 0;
  /** Matches fought today, and the boxes that were taken for them. */
  hasChallenge = 0;
  stageFlag = 0;
  /** How matches ended, as rich text, the last one first. */
  records: readonly string[] = [];
  /** Both sides of the match that was found last. */
  myMatchInfo: Side | undefined;
  enemyMatchInfo: Side | undefined;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_arenaworld_info, this._takeInfo);
    this.regNetMsg(S2cProtocol.sc_arenaworld_rank_list, this._takeRanking);
    this.regNetMsg(S2cProtocol.sc_arenaworld_match_back, this._takeMatch);
    this.regNetMsg(S2cProtocol.sc_arenaworld_records, ({ record }) => {
      if (!record) return;
      this.records = [record, ...this.records];
      GG.MessageCenter.dispatch(ARENAWORLD_RECORD);
    });
    this.regNetMsg(S2cProtocol.sc_arenaworld_stage_rewards, (news) => {
      this.hasChallenge = news.challenge ?? this.hasChallenge;
      this.stageFlag = news.reward ?? this.stageFlag;
      GG.MessageCenter.dispatch(ARENAWORLD_STAGE);
    });
  }

  /** Then they come one by one. */
  protected override OnSignIn(): void {
    this.records = [];
  }

  SendGetInfo(): void {
    this.Rpc(C2sProtocol.cs_arenaworld_info);
  }

  SendRank(): void {
    this.Rpc(C2sProtocol.cs_arenaworld_rank);
  }

  /** Looks for an opponent. */
  SendMatch(): void {
    this.Rpc(C2sProtocol.cs_arenaworld_match);
  }

  /** Fights the one who was found. */
  SendFight(): void {
    this.Rpc(C2sProtocol.cs_arenaworld_fight);
  }

  SendBuy(): void {
    this.Rpc(C2sProtocol.cs_arenaworld_buyCnt);
  }

  /** Takes a box, from 1. */
  SendGetStageReward(index: number): void {
    this.Rpc(C2sProtocol.cs_arenaworld_stage_reward, { index });
  }

  GetMyRank(): number {
    return this.myRank;
  }

  GetTarget(place: number): Target | undefined {
    return this.targets.find(({ rank }) => rank === place);
  }

  GetEndTime(): number {
    return this.isOpen ? this.endTime : 0;
  }

  /** Matches that a nobleman of that level may buy each day. */
  GetTotalBuyTimes(nobility: number): number {
    return GG.Config.txwhBaseConfig?.buytime[nobility] ?? 0;
  }

  IsCanBuyChallengeTimes(): boolean {
    return this.GetCanBuyChallengeTimes() > 0;
  }

  GetCanBuyChallengeTimes(): number {
    return Math.max(0, this.GetTotalBuyTimes(GG.actorModel.mNobilityLv) - this.buyTimes);
  }

  /** Boxes that today's matches have earned. */
  get earnedBoxes(): number {
    return Math.min(boxesOfDay, Math.floor(this.hasChallenge / matchesOfBox));
  }

  /** What the next match costs; nothing where none is for sale. */
  GetBuyCost(): Pick<Cost, 'id' | 'count'> {
    const { id = 0, count = 0 } = GG.Config.txwhBaseConfig?.price.find(({ num }) => num >= this.buyTimes) ?? {};
    return { id, count };
  }

  /** What is left out has not changed, but for the event itself. */
  private _takeInfo(info: Sproto['sc_arenaworld_info_request']): void {
    this.isOpen = info.open ?? false;
    this.endTime = info.endtime ?? 0;
    this.winNum = info.win ?? this.winNum;
    this.challenge = info.challenge ?? this.challenge;
    this.myRank = info.rank ?? this.myRank;
    this.myScore = info.score ?? this.myScore;
    this.targets = info.targets ?? this.targets;
    this.buyTimes = info.buycount ?? this.buyTimes;
    GG.MessageCenter.dispatch(ARENAWORLD_UPDATE);
  }

  /** The list knows better than the server's word where the player stands. */
  private _takeRanking({ list = [], rank }: Sproto['sc_arenaworld_rank_list_request']): void {
    this.rankList = [...list].sort((one, other) => (other.score ?? 0) - (one.score ?? 0));
    const at = this.rankList.findIndex(({ dbid }) => dbid === GG.actorModel.actorID);
    this.myRank = at >= 0 ? at + 1 : rank || -1;
    GG.MessageCenter.dispatch(COMMON_RANK_UPDATE, this.rankList);
  }

  private _takeMatch({ success, owner, enemy }: Sproto['sc_arenaworld_match_back_request']): void {
    if (!success) {
      GG.UserTips.InfoTip('匹配失败');
      return;
    }
    this.myMatchInfo = owner;
    this.enemyMatchInfo = enemy;
    GG.MessageCenter.dispatch(ARENAWORLD_MATCH);
  }
}
