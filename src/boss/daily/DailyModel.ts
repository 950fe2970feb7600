import { rowsOf } from '../../config/tables';
import type { PlainEvent } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange, noteRead } from '../../core/events/reads';
import { BitUtil } from '../../core/helpers/BitUtil';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { DailyConst } from './DailyConst';
import { DailyBaseInfo, DailyTaskInfo, MonsterInfo, OtherActiveInfo } from './dailyRecords';
import type { DailyTaskRow } from './tables';

type Day = Sproto['sc_dailyTask_info_request'];
type Tasks = Map<number, DailyTaskInfo>;

const { TASK_RETRIEVE_COST_COPPER: coins, TASK_RETRIEVE_COST_GOD: ingots } = DailyConst;
const { TASK_RETRIEVE_COST_BINDGOD: boundIngots } = DailyConst;
const { TASK_RETRIEVE_TYPE_EXP: forExperience, TASK_RETRIEVE_TYPE_RES: forResources } = DailyConst;

/** Brings experience only. */
const taskWithoutResources = 8;

/** What pages show of a day. */
const newsOfDay = [
  MessageDef.DAILY_MEDAL_UPDATE,
  MessageDef.DAILY_ACTIVE_UPDATE,
  MessageDef.DAILY_TEAM_UPDATE,
  MessageDef.DAILY_PEACE_UPDATE,
  MessageDef.DAILY_TASKLIST_UPDATE,
  MessageDef.DAILY_RETRIEVELIST_UPDATE,
] as const;

function tasksOf(records: readonly Sproto['dailyTask_task'][] = []): DailyTaskInfo[] {
  return records.map((record) => {
    const task = new DailyTaskInfo();
    task.UpdateInfo(record);
    return task;
  });
}

const byNumber = (records: Day['yesterday']): Tasks => new Map(tasksOf(records).map((task) => [task.mTaskId, task]));

/** The player's daily play: tasks with their points, boxes and medals, yesterday's missed tasks, bounties and targets. */
export class DailyModel extends BaseSystem {
  /** The item that stands for the points of a day. */
  readonly activeId = 160;

  /** Whether the bounty page still recommends the first recharge; reset with the next start of the client. */
  HaveTip = true;
  readonly monsterInfo = new MonsterInfo();
  mTaskList: readonly DailyTaskInfo[] = [];

  // Whether the player has looked at the missed tasks since the last offer, by way of payment
  mViewExp = false;
  mViewRes = false;
  mViewGoldRes = false;
  mViewBindGoldRes = false;

  protected readonly mBaseInfo = new DailyBaseInfo();
  protected readonly mTeamActionInfo = new OtherActiveInfo();
  protected readonly mPeaceActionInfo = new OtherActiveInfo();
  protected mYesterdayTaskMap: Tasks = new Map();
  /** How much of yesterday was made up for already. */
  protected mRetrieveExpMap: Tasks = new Map();
  protected mRetrieveResMap: Tasks = new Map();
  /** The number of the last offer, by which a new one is noticed. */
  protected mFindCount = 0;
  /** The day has changed, and the server is about to tell what that brings. */
  private _isNewDay = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_dailyTask_info, this._takeAll);
    GG.GameSocket.AddHandler(S2cProtocol.sc_dailyTask_update, this._hearChanges, this);
  }

  override OnDayTimer(): void {
    this._isNewDay = true;
  }

  get baseInfo(): DailyBaseInfo {
    return this.mBaseInfo;
  }

  get teamInfo(): OtherActiveInfo {
    return this.mTeamActionInfo;
  }

  get peaceInfo(): OtherActiveInfo {
    noteRead(MessageDef.DAILY_PEACE_UPDATE);
    return this.mPeaceActionInfo;
  }

  // Requests

  SendUpgradeMedal(): void {
    this.Rpc(C2sProtocol.cs_dailyTask_up_level, undefined, ({ ret, lv = 0, exp = 0 }) => {
      if (!ret) return;
      Object.assign(this.baseInfo, { mLevel: lv, mExp: exp });
      GG.MessageCenter.dispatch(MessageDef.DAILY_MEDAL_UPDATE);
    });
  }

  SendGainActiveAward(box: number): void {
    this.Rpc(C2sProtocol.cs_dailyTask_activity_reward, { rewardNo: box }, ({ ret, activityReward = 0 }) => {
      if (!ret) return;
      this.baseInfo.mActiveReward = activityReward;
      GG.MessageCenter.dispatch(MessageDef.DAILY_ACTIVE_UPDATE);
      const row = GG.Config.DailyActiveConfig?.[box];
      if (row) GG.UserTips.showGetRewardTips(row.reward);
    });
  }

  /** Makes up for a task of yesterday so many times. */
  SendRetrieve(task: number, costType: number, kind: number, count: number): void {
    const request = { activityNo: task, cashtype: costType, findType: kind, num: count };
    this.Rpc(C2sProtocol.cs_dailyTask_activity_find, request, this._retrieved);
  }

  SendRetrieveExp(): void {
    this.Rpc(C2sProtocol.cs_dailyTask_activity_find_all_exp, undefined, ({ ret, findExpNum }) => {
      if (ret) this._tellExperience(findExpNum);
    });
  }

  /** Pays for the rest of a target. */
  SendQuilkDone(target: number): void {
    this.Rpc(C2sProtocol.cs_dailyTask_otherActivity_complete, { otherActivity: target });
  }

  SendGainAward(target: number, reward: number): void {
    this.Rpc(C2sProtocol.cs_dailyTask_otherActivity_reward, { otherActivity: target, reward });
  }

  /** Fights a bounty by its place in the list, from 1. */
  SendKoMonster(place: number): void {
    this.Rpc(C2sProtocol.cs_dailyTask_otherActivity_monster, { no: place });
  }

  /** Gives a bounty all its stars. */
  SendUpStar(place: number): void {
    this.Rpc(C2sProtocol.cs_dailyTask_up_monster, { no: place });
  }

  SendGetActiveTaskAward(task: number): void {
    this.Rpc(C2sProtocol.cs_dailyTask_reward_totay_daily, { no: task });
  }

  // Tasks, their points, and the medal

  GetTaskInfo(task: number): DailyTaskInfo | undefined {
    return this.mTaskList.find(({ mTaskId }) => mTaskId === task);
  }

  GetTaskCount(task: number): number {
    return this.GetTaskInfo(task)?.mCount ?? 0;
  }

  CheckIsGetTaskReward(task: number): boolean {
    return (this.GetTaskInfo(task)?.getCount ?? 0) > 0;
  }

  /** The task was done as often as it counts, and its reward waits. */
  CheckCanGetTaskReward(task: number): boolean {
    const [info, row] = [this.GetTaskInfo(task), GG.Config.DailyProgressConfig?.[task]];
    return info !== undefined && row !== undefined && !info.getCount && info.mCount >= row.maxtimes;
  }

  TaskCanGetRewardRp(): boolean {
    return rowsOf(GG.Config.DailyProgressConfig).some(({ id, exp = 0 }) => exp > 0 && this.CheckCanGetTaskReward(id));
  }

  IsActiveTargetDone(points: number): boolean {
    return this.baseInfo.mCurActive >= points;
  }

  HasGainedActiveReward(box: number): boolean {
    return BitUtil.Has(this.baseInfo.mActiveReward, box);
  }

  /** Whether there are enough points for a box that was not taken. */
  HasBoxReward(): boolean {
    return rowsOf(GG.Config.DailyActiveConfig).some(
      ({ id, target }) => this.IsActiveTargetDone(target) && !this.HasGainedActiveReward(id),
    );
  }

  CanMedalUpgrade(): boolean {
    return DailyConst.CanMedalUpgrade(this.baseInfo.mLevel, this.baseInfo.mExp);
  }

  // Missed tasks

  GetRetrieveExpList(): DailyTaskInfo[] {
    return this._missed(this.mRetrieveExpMap, ({ id }) =>
      Boolean(DailyConst.GetRetrieveConfig(id, ingots, forExperience)),
    );
  }

  GetRetrieveResList(): DailyTaskInfo[] {
    return this._missed(
      this.mRetrieveResMap,
      ({ id }) => id !== taskWithoutResources && [coins, ingots].some((costType) => bringsResources(id, costType)),
    );
  }

  /** Those that can be paid for in this way. */
  GetRetrieveResListByType(costType: number): DailyTaskInfo[] {
    return this.GetRetrieveResList().filter(({ mTaskId }) => bringsResources(mTaskId, costType));
  }

  /** What all missed experience costs, in which currency, and how much of it there is. */
  GetRetrieveExpCost(): { id: number; count: number; exp: number } {
    const sum = { id: 0, count: 0, exp: 0 };
    for (const { mTaskId, mCount } of this.GetRetrieveExpList()) {
      const price = DailyConst.GetRetrieveConfig(mTaskId, ingots, forExperience)?.cost[0];
      sum.id = price?.id ?? sum.id;
      sum.count += (price?.count ?? 0) * mCount;
      sum.exp += (GG.Config.DailyProgressConfig?.[mTaskId]?.exp ?? 0) * mCount;
    }
    return sum;
  }

  RecordExpFlag(isSeen: boolean): void {
    this.mViewExp = isSeen;
    this._tellSeen();
  }

  RecordResFlag(isSeen: boolean): void {
    this.mViewRes = isSeen;
    this._tellSeen();
  }

  /** The part for bound ingots can only count as seen after the one for ingots. */
  RecordResRetrieveFlag(costType: number, isSeen: boolean): void {
    if (costType !== boundIngots) this.mViewGoldRes = isSeen;
    else if (this.mViewGoldRes || !isSeen) this.mViewBindGoldRes = isSeen;
    this._tellSeen();
  }

  // Targets beside the tasks

  IsTeamTargetDone(): boolean {
    return this.teamInfo.mCurValue >= GG.Config.DailyBaseConfig.teamFB;
  }

  HasGainedTeamReward(): boolean {
    return this.teamInfo.mReward > 0;
  }

  HasTeamReward(): boolean {
    return this.IsTeamTargetDone() && !this.HasGainedTeamReward();
  }

  IsPeaceTargetDone(target: number): boolean {
    return this.peaceInfo.mCurValue >= target;
  }

  HasGainedPeaceReward(reward: number): boolean {
    return BitUtil.Has(this.peaceInfo.mReward, reward);
  }

  HasPeaceReward(): boolean {
    return DailyConst.GetPeaceList().some(
      ({ target, reward }) => this.IsPeaceTargetDone(target) && !this.HasGainedPeaceReward(reward),
    );
  }

  // Bounties

  /** Today's reward was taken. */
  IsGetItem(): boolean {
    return this.monsterInfo.reward > 0;
  }

  HasFomalhautReward(): boolean {
    return this.monsterInfo.num >= GG.Config.DailyBaseConfig.monster && !this.IsGetItem();
  }

  HasMonsterAtk(): boolean {
    return this.monsterInfo.monsterList.length > 0;
  }

  /** Their figures. */
  GetMonsterList(): number[] {
    return this.monsterInfo.monsterList.map(DailyConst.GetMonsterId);
  }

  GetTaskIndex(figure: number): number {
    return this.GetMonsterList().indexOf(figure);
  }

  private _tellSeen(): void {
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.DAILY_UPDATE_RETREVE_VIEW);
  }

  private _missed(retrieved: Tasks, isOffered: (row: DailyTaskRow) => boolean): DailyTaskInfo[] {
    if (!this.baseInfo.mFindFlag) return [];
    const rows = rowsOf(GG.Config.DailyProgressConfig).sort((a, b) => a.id - b.id);
    return rows.filter(isOffered).flatMap(({ id, maxtimes }) => {
      const done = (this.mYesterdayTaskMap.get(id)?.mCount ?? 0) + (retrieved.get(id)?.mCount ?? 0);
      return maxtimes > done ? new DailyTaskInfo(id, maxtimes - done) : [];
    });
  }

  private _retrieved(reply: Sproto['cs_dailyTask_activity_find_response']): void {
    const { ret, exp = 0, activityNo = 0, num = 0, findType, findExpNum } = reply;
    if (!ret) return;
    this.baseInfo.mExp = exp;
    GG.MessageCenter.dispatch(MessageDef.DAILY_MEDAL_UPDATE);
    const isExperience = findType === forExperience;
    const retrieved = isExperience ? this.mRetrieveExpMap : this.mRetrieveResMap;
    retrieved.set(activityNo, new DailyTaskInfo(activityNo, num));
    if (isExperience) this._tellExperience(findExpNum);
    GG.MessageCenter.dispatch(MessageDef.DAILY_RETRIEVELIST_UPDATE);
  }

  private _tellExperience(amount = 0): void {
    GG.UserTips.showTips(`已找回${amount}点历练经验`);
  }

  private _takeAll(day: Day): void {
    this.baseInfo.UpdateInfo(day);
    this.teamInfo.UpdateInfo(day.teamFB ?? {});
    this.peaceInfo.UpdateInfo(day.chapterWar ?? {});
    this.monsterInfo.UpdateInfo(day.monster ?? {});
    GG.MessageCenter.dispatch(MessageDef.DAILY_FOMALHAUT_MONSTERID);
    this.mTaskList = tasksOf(day.today);
    this.mYesterdayTaskMap = byNumber(day.yesterday);
    this.mRetrieveExpMap = byNumber(day.findExp);
    this.mRetrieveResMap = byNumber(day.findItem);
    if (this._isNewDay) for (const event of newsOfDay) GG.MessageCenter.dispatch(event);
    this._isNewDay = false;
    if ((day.find ?? 0) <= this.mFindCount) return;
    this.mFindCount = day.find!;
    this.mViewExp = this.mViewRes = this.mViewGoldRes = this.mViewBindGoldRes = false;
    GG.MessageCenter.dispatch(MessageDef.DAILY_UPDATE_RETREVE_VIEW);
  }

  /** Every wave on the field counts for the peace, which is news only to those who have asked for that. */
  private _hearChanges(day: Day): void {
    this._takeChanges(day);
    if (Object.keys(day).some((part) => part !== 'chapterWar')) noteChange(this);
  }

  /** A 0 means "unchanged", since the server leaves out what it does not mention. */
  private _takeChanges(day: Day): void {
    const info = this.baseInfo;
    const tell = (event: PlainEvent) => GG.MessageCenter.dispatch(event);
    info.mLevel = day.lv || info.mLevel;
    info.mExp = day.exp || info.mExp;
    if (day.exp) tell(MessageDef.DAILY_MEDAL_UPDATE);
    info.mCurActive = day.active || info.mCurActive;
    if (day.active) tell(MessageDef.DAILY_ACTIVE_UPDATE);
    info.mActiveReward = day.activeReward || info.mActiveReward;
    info.mFindFlag ||= Boolean(day.find);
    this._takeLists(day, tell);
  }

  private _takeLists(day: Day, tell: (event: PlainEvent) => void): void {
    if (day.teamFB) {
      this.teamInfo.UpdateInfo(day.teamFB);
      tell(MessageDef.DAILY_TEAM_UPDATE);
    }
    if (day.chapterWar) {
      this.peaceInfo.UpdateInfo(day.chapterWar);
      tell(MessageDef.DAILY_PEACE_UPDATE);
    }
    if (day.today) {
      this.mTaskList = tasksOf(day.today);
      tell(MessageDef.DAILY_TASKLIST_UPDATE);
    }
    if (day.yesterday) this.mYesterdayTaskMap = byNumber(day.yesterday);
    if (day.findExp) {
      this.mRetrieveExpMap = byNumber(day.findExp);
      tell(MessageDef.DAILY_RETRIEVELIST_UPDATE);
    }
    if (day.findItem) {
      this.mRetrieveResMap = byNumber(day.findItem);
      tell(MessageDef.DAILY_RETRIEVELIST_UPDATE);
    }
    if (day.monster) {
      this.monsterInfo.UpdateInfo(day.monster);
      tell(MessageDef.DAILY_FOMALHAUT_MONSTERID);
    }
  }
}

function bringsResources(task: number, costType: number): boolean {
  return DailyConst.GetRetrieveConfig(task, costType, forResources) !== undefined;
}
