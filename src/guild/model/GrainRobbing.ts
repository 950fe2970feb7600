import { whenFree } from '../../core/display/whenFree';
import { MessageDef } from '../../core/events/MessageDef';
import { toRewards } from '../../core/money/toRewards';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { DailyPlay } from './DailyPlay';

type Team = Sproto['teamrob_team'];

const running = 1;

/** The event in which guilds rob each other's grain. */
export class GrainRobbing extends DailyPlay {
  /** The event is on, and the player's guild takes part. */
  cropsState = false;
  cropsJoin = false;
  /** The player's own team, and those that he can rob now. */
  cropsTeamRob: Team | undefined;
  cropsTeamRobList: Team[] = [];
  /** Place and grain of the player, and of his team. */
  cropsRank = 0;
  cropsScore = 0;
  cropsTeamRank = 0;
  cropsTeamScore = 0;
  /** Robberies that were made, not those that are left. */
  cropsTimes = 0;
  /** A team to be robbed, and its players. */
  robInfo: Team | undefined;
  robList: Sproto['teamrob_player'][] = [];
  recordList: Sproto['teamrob_record'][] = [];
  cropsRankList: Sproto['teamrob_rank'][] = [];
  cropsPlayerRankList: Sproto['teamrob_rank'][] = [];
  /** Whether to rob without a battle. */
  PassFight = false;
  /** Called once, with the next message about the event. */
  joinBack: (() => void) | undefined;

  constructor() {
    super();
    this._hearOfEvent();
    this._hearOfRobberies();
  }

  protected override Init(): void {
    this.SendCropsInfo();
  }

  /** Robberies that are left. */
  get robsLeft(): number {
    return Math.max(0, (GG.Config.TeamRobBaseConfig?.robcnt ?? 0) - this.cropsTimes);
  }

  /** Asks how the event stands; the callback runs once, when the answer is there. */
  SendCropsInfo(callback?: () => void): void {
    this.Rpc(C2sProtocol.cs_teamrob_get_rob_info);
    this.joinBack = callback;
  }

  /** Asks for other teams. */
  SendChangeCrops(): void {
    this.Rpc(C2sProtocol.cs_teamrob_change_batch);
  }

  /** Asks for the players of a team. */
  SendRobCrops(teamid: number): void {
    this.Rpc(C2sProtocol.cs_teamrob_get_rob_list, { teamid });
  }

  SendGetCropsRecord(): void {
    this.Rpc(C2sProtocol.cs_teamrob_get_rob_record);
  }

  /** Robs a player in a battle. */
  SendGoRobCrops(targetid: number): void {
    this.Rpc(C2sProtocol.cs_teamrob_rob, { targetid });
  }

  /** Asks for a ranking: 1 of players, 2 of teams. */
  SendCropsGetMyRank(ranktype: number): void {
    this.Rpc(C2sProtocol.cs_teamrob_get_rank, { ranktype });
  }

  SendQuickRobCrops(targetid: number): void {
    this.Rpc(C2sProtocol.cs_teamrob_quick_rob, { targetid });
  }

  /** Any message about the event updates its windows. */
  private _tell(): void {
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_CROPS);
  }

  private _hearOfEvent(): void {
    this.regNetMsg(S2cProtocol.sc_teamrob_status_info, ({ status }) => {
      this.cropsState = status === running;
      this._tell();
    });
    this.regNetMsg(S2cProtocol.sc_teamrob_rob_info, (message) => {
      this._takeStanding(message);
      this.cropsTeamRobList = message.batchlist ?? [];
      this.cropsJoin = message.join ?? false;
      this._tell();
      const callback = this.joinBack;
      this.joinBack = undefined;
      callback?.();
    });
    this.regNetMsg(S2cProtocol.sc_teamrob_update_rob_info, (message) => {
      this._takeStanding(message);
      this._tell();
    });
    this.regNetMsg(S2cProtocol.sc_teamrob_finish_result, ({ teamrewards, playerrewards }) => {
      const [guild, own] = [toRewards(teamrewards), toRewards(playerrewards)];
      whenFree(() => GG.ViewManager.open('CropsFinishResultPanel', guild, own));
      this._tell();
    });
  }

  private _hearOfRobberies(): void {
    this.regNetMsg(S2cProtocol.sc_teamrob_update_batch_list, ({ batchlist = [] }) => {
      this.cropsTeamRobList = batchlist;
      this._tell();
    });
    this.regNetMsg(S2cProtocol.sc_teamrob_rob_player_list, ({ roblist = [], teaminfo }) => {
      this.robList = roblist;
      this.robInfo = teaminfo;
      this._tell();
    });
    this.regNetMsg(S2cProtocol.sc_teamrob_rob_record_list, ({ recordlist = [] }) => {
      this.recordList = recordlist;
      this._tell();
    });
    this.regNetMsg(S2cProtocol.sc_teamrob_team_rank_list, ({ list = [], rank = 0, score = 0 }) => {
      this.cropsRankList = list;
      this.cropsTeamRank = rank;
      this.cropsTeamScore = score;
      this._tell();
    });
    this.regNetMsg(S2cProtocol.sc_teamrob_player_rank_list, ({ list = [], rank = 0, score = 0 }) => {
      this.cropsPlayerRankList = list;
      this.cropsRank = rank;
      this.cropsScore = score;
      this._tell();
    });
  }

  private _takeStanding(told: Sproto['sc_teamrob_update_rob_info_request']): void {
    this.cropsTeamRob = told.teaminfo;
    this.cropsRank = told.rank ?? 0;
    this.cropsScore = told.score ?? 0;
    this.cropsTeamRank = told.teamrank ?? 0;
    this.cropsTimes = told.robcnt ?? 0;
  }
}
