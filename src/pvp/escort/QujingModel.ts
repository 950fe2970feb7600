import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { isWithin } from '../../core/time/daySpan';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { EscortBaseInfo, EscortState } from './EscortBaseInfo';
import { EscortInfo } from './EscortInfo';
import { RecordInfo } from './RecordInfo';
import type { ConvoyKind } from './tables';

/** What an arrived convoy brings, and who attacked it. */
export type EscortReward = Sproto['sc_escort_reward_show_request'];

/** Of the records: a convoy of the player was robbed. */
const robbed = 2;
const bestQuality = 5;

/** The escort of convoys. */
export class QujingModel extends BaseSystem {
  /** To the best quality at once, for an item or for money; to another one for money. */
  static readonly REFRESH_TYPE_ITEM = 1;
  static readonly REFRESH_TYPE_QUILK = 2;
  static readonly REFRESH_TYPE_NORMAL = 3;
  static readonly ESCORT_STATE_FREE = EscortState.Free;
  static readonly ESCORT_STATE_DOING = EscortState.Doing;
  static readonly ESCORT_STATE_DONE = EscortState.Done;
  /** What `QujingRevengeWin` is about. */
  static readonly ESCORT_FIGHT_TYPE_ROB = 1;
  static readonly ESCORT_FIGHT_TYPE_REVENGE = 2;

  /** Absent until the server has told. */
  baseInfo: EscortBaseInfo | undefined;
  /** Who has robbed convoys of the player. */
  recordList: RecordInfo[] = [];
  /** Convoys that can be intercepted. */
  escortList: EscortInfo[] = [];
  /** Of the convoy that waits for the player, also if it arrived while he was elsewhere. */
  reward: EscortReward | undefined;
  private _isRobbed = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_escort_info_update, (info) => {
      this.baseInfo ??= new EscortBaseInfo();
      this.baseInfo.UpdateInfo(info);
      if (!this.HasAward()) this.reward = undefined;
      GG.MessageCenter.dispatch(MessageDef.QUJING_UPDATE_BASEINFO);
    });
    this.regNetMsg(S2cProtocol.sc_escort_reward_show, (reward) => {
      this.reward = reward;
      GG.MessageCenter.dispatch(MessageDef.QUJING_SHOW_REWARD, reward);
    });
    this.regNetMsg(S2cProtocol.sc_escort_record_data, ({ records = [] }) => {
      this.recordList = records.filter(({ type }) => type === robbed).map((record) => filled(new RecordInfo(), record));
    });
    this.regNetMsg(S2cProtocol.sc_escort_record_update, ({ record }) => {
      if (record?.type === robbed) this._note(record);
    });
  }

  // The player's own convoy

  IsCurQuality(quality: number): boolean {
    return this.baseInfo?.mQuality === quality;
  }

  IsMaxQuality(): boolean {
    return this.IsCurQuality(bestQuality);
  }

  GetConfigByQuality(quality: number): ConvoyKind | undefined {
    return Object.values(GG.Config.EscortAwardConfig).find((row) => row?.quality === quality);
  }

  /** Convoys that the player can still send today, and those of others that he can still intercept. */
  get escortsLeft(): number {
    return GG.Config.EscortBaseConfig.escortnum - (this.baseInfo?.mEscortCount ?? 0);
  }
  get robsLeft(): number {
    return GG.Config.EscortBaseConfig.robtime - (this.baseInfo?.mRobCount ?? 0);
  }

  /** A convoy has arrived, and its goods wait. */
  HasAward(): boolean {
    return this.baseInfo?.mState === EscortState.Done;
  }

  /** At two times of day convoys bring twice as much. */
  IsDoudleAwardTime(): boolean {
    return GG.Config.EscortBaseConfig?.doubletime.some((span) => isWithin(span)) ?? false;
  }

  /** Whether the player can still send one while it brings twice as much. */
  CheckHuSongRedPoint(): boolean {
    if (!this.baseInfo || !Deblocking.Check(DeblockingType.TYPE_59, true)) return false;
    return this.IsDoudleAwardTime() && this.escortsLeft > 0;
  }

  SendEnterEscortView(): void {
    this.Rpc(C2sProtocol.cs_escort_enter);
  }

  /** One of `REFRESH_TYPE_...`. */
  SendRefreshQuality(type: number): void {
    this.Rpc(C2sProtocol.cs_escort_refresh_quality, { type });
  }

  SendStartEscort(): void {
    this.Rpc(C2sProtocol.cs_escort_perform);
  }

  SendQuilkFinish(): void {
    this.Rpc(C2sProtocol.cs_escort_quick_complete);
  }

  SendGainAward(): void {
    this.Rpc(C2sProtocol.cs_escort_get_reward);
  }

  // Who has robbed the player

  /** One was robbed, which the player has not read yet. */
  HasRobbed(): boolean {
    return this._isRobbed;
  }

  RecordRobbedFlag(isRobbed: boolean): void {
    this._isRobbed = isRobbed;
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.QUJING_ROBBEDFLAG_CHANGE);
  }

  SendRevenge(recordId: number): void {
    this.Rpc(C2sProtocol.cs_escort_avenge, { recordId });
  }

  private _note(record: Sproto['escort_record']): void {
    const known = this.recordList.find(({ mRecordId }) => mRecordId === record.recordId);
    if (known) known.UpdateInfo(record);
    else {
      this.recordList.push(filled(new RecordInfo(), record));
      this.RecordRobbedFlag(true);
    }
    GG.MessageCenter.dispatch(MessageDef.QUJING_UPDATE_RECORD);
  }

  // Convoys of others

  /** By the id of the player or of the robot. */
  GetEscortInfo(id: number): EscortInfo | undefined {
    return this.escortList.find(({ mPlayerId, mRobotId }) => (mPlayerId || mRobotId) === id);
  }

  /** Says why not. */
  CanRob(id: number): boolean {
    if (id === GG.actorModel.actorID) GG.UserTips.InfoTip('不可拦截自己');
    else if (this.robsLeft <= 0) GG.UserTips.InfoTip('拦截次数已经用完了');
    else return true;
    return false;
  }

  SendEscortList(): void {
    this.Rpc(C2sProtocol.cs_escort_rob_list, undefined, ({ escortList = [] }) => {
      this.escortList = escortList.map((source) => filled(new EscortInfo(), source));
      GG.MessageCenter.dispatch(MessageDef.QUJING_UPDATE_ESCORTLIST);
    });
  }

  /** Asks how a convoy stands now. If it can be intercepted, a window offers that. */
  SendGetEscortInfo(playerId: number, robotId: number): void {
    this.Rpc(C2sProtocol.cs_escort_catch_info, { playerId, robotId }, (reply) => this._inspect(reply?.escortInfo));
  }

  private _inspect(source: Sproto['escort_info'] | undefined): void {
    const convoy = source && this.GetEscortInfo(source.playerid || source.robotId || 0);
    if (convoy) convoy.UpdateInfo(source);
    if (!convoy || convoy.mRobbedCount >= GG.Config.EscortBaseConfig.robnum) GG.UserTips.InfoTip('已经被抢光了');
    else if (convoy.mRobMark) GG.UserTips.InfoTip('已经拦截过该玩家');
    else GG.ViewManager.open('QujingRevengeWin', convoy, QujingModel.ESCORT_FIGHT_TYPE_ROB);
  }

  /** Begins the battle for a convoy. */
  SendRob(playerId: number, robotId: number): void {
    this.Rpc(C2sProtocol.cs_escort_rob_perform, { playerId, robotId });
  }
}

function filled<Source, Info extends { UpdateInfo(source: Source): void }>(info: Info, source: Source): Info {
  info.UpdateInfo(source);
  return info;
}
