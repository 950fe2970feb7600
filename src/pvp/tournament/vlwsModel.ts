import { whenFree } from '../../core/display/whenFree';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { MoneyConst } from '../../core/money/MoneyConst';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { TimerManager } from '../../core/timer/TimerManager';
import { mayFight } from '../../fight/mayFight';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { roundNames } from './bracket';
import { firstStart, leagueStart, nextStart } from './calendar';

export type Contender = Sproto['warriors_player'];
export type Match = Sproto['warriors_match'];

/** The leagues, as tables number them. */
export const League = { Own: 1, AllServers: 2 } as const;

const running = 1;
/** The first tournament is only announced while the server is younger than that. */
const settledServer = 4;

/** The knockout tournament of the arena's best players, as the server tells it. Times are server seconds. */
export class vlwsModel extends BaseSystem {
  /** 1 while a tournament goes on. */
  NowState = 0;
  /** The present round; 0 for none. */
  Round = 0;
  /** 0 before the knockout. */
  GuessType = 0;
  /** Whether the league of all servers plays. */
  Cross = false;
  /** When the phases of the round end. */
  ReadyTime = 0;
  GuessTime = 0;
  FightTime = 0;
  OverTime = 0;
  /** Whether the beginning of the fights is still to be noticed in this round. */
  Rcc = false;
  /** Those of the player, if he takes part. */
  MyList: readonly Match[] | undefined;

  /** The match to bet on. */
  GuessNow: Sproto['sc_warriors_guess_update_request'] | undefined;
  GuessState = false;
  GuessOwner: Contender | undefined;
  GuessEnemy: Contender | undefined;
  /** Of both sides, in hundredths. */
  Odds: readonly number[] | undefined;
  GuessId = 0;
  GuessResult = 0;
  GuessRound = 0;
  GuessList: readonly Match[] | undefined;
  /** The side that the player has bet on in this round, 1 or 2 as in results, and what he gains if it wins. */
  YaState = 0;
  YaMoney = 0;
  GuessWin = false;

  /** The player's place and points before the knockout, and what he can bet. */
  MyRank = 0;
  MyScore = 0;
  Money = 0;
  RankList: readonly Sproto['warriors_rank'][] | undefined;
  BattleList: readonly Sproto['warriors_seat'][] = [];
  /** The knockout match that was asked for last. */
  requireInfo: Sproto['sc_warriors_knockout_detail_request'] | undefined;
  TopList: readonly Sproto['warriors_seat'][] | undefined;

  /** The best of the last tournament of each league, and the player's places; 0 for none. */
  curRankList: readonly Sproto['warriors_peak'][] | undefined;
  kfRankList: readonly Sproto['warriors_peak'][] | undefined;
  LastRank = 0;
  MaxRank = 0;
  crossLastRank = 0;
  crossMaxRank = 0;

  /** The league whose best players were looked at last (`League`). Others tell its rules and rewards. */
  vlwsType: number = League.Own;
  /** Whoever has no match of his own and keeps the window open, watches the one to bet on. */
  WinOpenState = false;
  matchJoinNum = 0;
  /** Tells a bet from those of later rounds. */
  private _bets = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_warriors_info, ({ rank = 0, score = 0, money = 0 }) => {
      Object.assign(this, { MyRank: rank, MyScore: score, Money: money });
      GG.MessageCenter.dispatch(MessageDef.VLWS_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_warriors_status, ({ status = 0 }) => {
      if (!this.NowState && status === running) this.BattleList = [];
      this.NowState = status;
      GG.MessageCenter.dispatch(MessageDef.TYPE_UPDATE_VLWS);
    });
    this.regNetMsg(S2cProtocol.sc_warriors_round, this._beginRound);
    this.regNetMsg(S2cProtocol.sc_warriors_pk_result, ({ result = 0 }) => {
      if (result === this.YaState) this.GuessWin = true;
    });
    this.regNetMsg(S2cProtocol.sc_warriors_match_update, ({ list }) => {
      this.MyList = list;
      GG.MessageCenter.dispatch(MessageDef.VLWS_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_warriors_guess_update, this._takeOffer);
    this.regNetMsg(S2cProtocol.sc_warriors_guess_list, ({ list }) => {
      this.GuessList = list;
      GG.MessageCenter.dispatch(MessageDef.VLWS_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_warriors_knockout_detail, (match) => {
      this.requireInfo = match;
      GG.MessageCenter.dispatch(MessageDef.TYPE_CHECK_VLWS);
    });
    this.regNetMsg(S2cProtocol.sc_warriors_knockout_list, ({ list = [] }) => {
      this.BattleList = list;
      GG.MessageCenter.dispatch(MessageDef.UPDATE_BATTLE_TIME_VLWS);
    });
    this.regNetMsg(S2cProtocol.sc_warriors_rank, ({ list }) => {
      this.RankList = list;
      GG.MessageCenter.dispatch(MessageDef.RANK_ALLDATA_VLWS);
    });
    this.regNetMsg(S2cProtocol.sc_warriors_final_top, ({ list }) => {
      this.TopList = list;
      if (list) whenFree(() => GG.ViewManager.open('vlwsTopView'));
    });
    this.regNetMsg(S2cProtocol.sc_warriors_last_rank, ({ cross = false, list }) => {
      if (cross) this.kfRankList = list;
      else this.curRankList = list;
      GG.MessageCenter.dispatch(MessageDef.RANK_ALLDATA_VLWS);
    });
    this.regNetMsg(S2cProtocol.sc_warriors_history_info, (places) => {
      const { lastRank = 0, maxRank = 0, crossLastRank = 0, crossMaxRank = 0 } = places;
      Object.assign(this, { LastRank: lastRank, MaxRank: maxRank, crossLastRank, crossMaxRank });
      GG.MessageCenter.dispatch(MessageDef.RANK_ALLDATA_VLWS);
    });
  }

  protected override Init(): void {
    this.matchJoinNum = GG.Config.XianDuMatchBaseConfig?.playernumber ?? 0;
  }

  /** Enters the battle of a match. */
  Fight(cross: boolean, matchid: number, type: number): void {
    this.Rpc(C2sProtocol.cs_warriors_fight, { cross, matchid, type });
  }

  /** Asks for a match of the knockout, which counts within its round. */
  Replay(cross: boolean, id: number, round: number): void {
    this.Rpc(C2sProtocol.cs_warriors_query, { cross, id, round });
  }

  GetRank(cross: boolean): void {
    this.Rpc(C2sProtocol.cs_warriors_rank, { cross });
  }

  GetGuess(cross: boolean): void {
    this.Rpc(C2sProtocol.cs_warriors_get_guess, { cross });
  }

  GetHistory(cross: boolean): void {
    this.Rpc(C2sProtocol.cs_warriors_last_rank, { cross });
  }

  /** Bets on one side, 0 or 1, of the offered match. A refusal leaves no trace. */
  Guess(matchid: number, target: number, money: number, gain: number): void {
    const bet = ++this._bets;
    this._setBet(target + 1, gain);
    const record = { matchid, target, money, cross: this.Cross };
    const isSent = this.Rpc(C2sProtocol.cs_warriors_guess, record, ({ accepted }) => {
      if (!accepted && bet === this._bets) this._setBet(0, 0);
    });
    if (!isSent) this._setBet(0, 0);
  }

  /** The player's place in the arena decides. */
  CheckIsCanJoinMatch(): boolean {
    const rank = GG.Arena.getMyRank();
    return rank > 0 && rank <= this.matchJoinNum;
  }

  /** What a round of the knockout is called. */
  ShowState(round: number): string {
    return roundNames[round - 1] ?? '暂未开启';
  }

  /** The same for any round, by the kind of its matches. */
  GetRoundName(type: number, round: number): string {
    return type ? this.ShowState(round) : `海选赛第${round}轮`;
  }

  // Milliseconds

  /** When a league plays next, whichever it is. */
  MatchStartTime(): number {
    return nextStart(GameServer.serverTimeMilli, GG.Config.XianDuMatchBaseConfig);
  }

  /** When the league of all servers plays next, or the server's own one. */
  MatchType(cross: boolean): number {
    return leagueStart(cross, GameServer.serverTimeMilli, this._openDay, GG.Config.XianDuMatchBaseConfig);
  }

  FirstOpenTime(): number {
    return firstStart(GameServer.serverTimeMilli, this._openDay, GG.Config.XianDuMatchBaseConfig);
  }

  /** Whether the server's first tournament is what its players wait for. */
  FirstOpen(): boolean {
    const calendar = GG.Config.XianDuMatchBaseConfig;
    if (!calendar || this._openDay <= calendar.firstnoticetime || this._openDay >= settledServer) return false;
    return this.MatchStartTime() > GameServer.serverTimeMilli;
  }

  private get _openDay(): number {
    return GameServer.serverOpenDay ?? 0;
  }

  private _beginRound(news: Sproto['sc_warriors_round_request']): void {
    const { fightTime = 0, guessTime = 0, overTime = 0, readyTime = 0, round = 0, type = 0, cross = false } = news;
    const { bet = 0, gain = 0 } = news;
    Object.assign(this, { FightTime: fightTime, GuessTime: guessTime, OverTime: overTime, ReadyTime: readyTime });
    Object.assign(this, { Round: round, GuessType: type, Cross: cross });
    this.Rcc = true;
    // A timer that the model owned would count as its change, and its pages would be shown again each second.
    TimerManager.ins().doTimer(1000, 0, this._checkFights);
    if (this.GuessWin) this._tellGain();
    this._bets++;
    this.GuessWin = false;
    this._setBet(bet, gain);
  }

  private _takeOffer(match: Sproto['sc_warriors_guess_update_request']): void {
    const { owner, enemy, odds, guess = false, matchid = 0, result = 0, type = 0, round = 0 } = match;
    Object.assign(this, { GuessNow: match, GuessOwner: owner, GuessEnemy: enemy, Odds: odds, GuessState: guess });
    Object.assign(this, { GuessId: matchid, GuessResult: result, GuessType: type, GuessRound: round });
    if (this.YaState === result) this._tellGain();
    GG.MessageCenter.dispatch(MessageDef.UPDATE_BATTLE_TIME_VLWS);
  }

  private _setBet(side: number, gain: number): void {
    this.YaState = side;
    this.YaMoney = gain;
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.VLWS_INFO, side);
  }

  /** Once for each bet, though several messages tell of it. */
  private _tellGain(): void {
    if (this.YaMoney <= 0) return;
    GG.UserTips.showWon([{ type: 0, id: MoneyConst.ArenaKing, count: this.YaMoney }]);
    this.YaMoney = 0;
  }

  /** When the fights of a round begin, nobody is led into his own ones: the server decides those. */
  private readonly _checkFights = (): void => {
    const now = GameServer.serverTime;
    if (!this.Rcc || now <= this.GuessTime || now > this.FightTime) return;
    this.Rcc = false;
    if (this.MyList?.length) mayFight();
    else if (this.WinOpenState && mayFight() && this.GuessNow) {
      const { matchid = 0, type = 0 } = this.GuessNow;
      this.Fight(this.Cross, matchid, type);
    }
  };
}
