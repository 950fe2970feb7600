import { Checker } from '../../core/checks/Checker';
import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { expForNext } from './classChangeRules';
import type { ProfessionLevelRow, ProfessionRow, TalentRow, TrainingTaskRow } from './tables';
import { ZhuanZhiConst } from './ZhuanZhiConst';
import { ZhuanZhiTaskStatu } from './ZhuanZhiTaskStatu';

type Task = Sproto['turnjob_task'];

/** A profession: the training that leads to it, its level, and its talents. */
export class ZhuanZhiInfo {
  /** Whether the training has ever been started. */
  isOpenTask = false;
  /** 0 until the profession is taken up. */
  curLevel = 0;
  /** By day, from 1, and task. */
  readonly taskList = new Map<number, Map<number, Task>>();
  /** The pill lets all rewards of the training be taken at once. */
  isUsingDrag = false;
  /** Points that can be spent. */
  talentNum = 0;
  readonly talentList = new Map<number, Sproto['turnjob_talent']>();

  constructor(public professionType = 0) {}

  get isAct(): boolean {
    return this.curLevel > 0;
  }

  /** Takes over what a record says; what it does not mention stays. */
  UpdateInfo(record: Sproto['turnjob_info']): void {
    const { jobid = 0, isactive, level, isusingdrag, talentpoint, talentskill = [], tasklist = [] } = record;
    this.professionType = jobid;
    this.isOpenTask ||= Boolean(isactive);
    this.curLevel = level || this.curLevel;
    this.isUsingDrag = isusingdrag ?? this.isUsingDrag;
    this.talentNum = talentpoint ?? this.talentNum;
    for (const talent of talentskill) this.learn(talent);
    if (tasklist.length) this.taskList.clear();
    for (const { day = 0, taskinfo = [] } of tasklist) {
      const tasks = this.taskList.get(day) ?? new Map<number, Task>();
      for (const task of taskinfo) tasks.set(task.taskid ?? 0, task);
      this.taskList.set(day, tasks);
    }
  }

  learn(talent: Sproto['turnjob_talent']): void {
    this.talentList.set(talent.skillid ?? 0, talent);
  }

  UpdateSingleTaskData({ day = 0, updatetask = {} }: Sproto['sc_turnjob_update_task_request']): void {
    const task = this.GetTaskInfo(day, updatetask.taskid ?? 0);
    if (task) Object.assign(task, updatetask);
  }

  GetTaskInfo(day: number, task: number): Task | undefined {
    return this.taskList.get(day)?.get(task);
  }

  GetTalentLv(talent: number): number {
    return this.talentList.get(talent)?.level ?? 0;
  }

  CheckTalentSkill(talent: number, level: number): boolean {
    return this.GetTalentLv(talent) >= level;
  }

  GetZhuanZhiListCfg(): ProfessionRow | undefined {
    return ZhuanZhiConst.GetBiographyConfig(this.professionType);
  }

  GetZhuanZhiTaskCfgs(round: number, day: number): readonly TrainingTaskRow[] | undefined {
    return GG.Config.xiulianConfig?.[round]?.[day - 1];
  }

  GetExpCfg(): { exp?: number } | undefined {
    return GG.Config.zyExpConfig?.[this.curLevel];
  }

  GetLevelCfg(): ProfessionLevelRow | undefined {
    return GG.Config.zyRoleConfig?.[this.professionType]?.[this.curLevel - 1];
  }

  /** A level of a talent, if the talent has this place in the tree. */
  GetTalentSkillCfg(talent: number, index: number, position: number): TalentRow | undefined {
    const row = this._talentRows(talent)?.[index];
    return row?.position === position ? row : undefined;
  }

  GetTalentPos(talent: number, index = 0): number | undefined {
    return this._talentRows(talent)?.[index]?.position;
  }

  CheckTaskRedPoingByDay(day: number): boolean {
    return this._tasksOfRound(day).some(({ status }) => status === ZhuanZhiTaskStatu.FINISH);
  }

  /** Whether the reward of a task waits. Later days are locked. */
  CheckTaskIsRed(): boolean {
    const { curRound, curTaskDay } = GG.ZhuanZhiModel;
    const days = GG.Config.xiulianConfig?.[curRound] ?? [];
    return days.some(([first]) => first && first.day <= curTaskDay && this.CheckTaskRedPoingByDay(first.day));
  }

  CheckIsGetAllTaskRewards(): boolean {
    return this._tasksOfRound().every(({ status }) => status === ZhuanZhiTaskStatu.GETREWARD);
  }

  /** The rewards that still wait in this round, summed up: all tasks give the same kind. */
  GetRemainTaskReward(): RewardEntry | undefined {
    const days = GG.Config.xiulianConfig?.[GG.ZhuanZhiModel.curRound];
    if (!days) return undefined;
    const { type = 0, id = 0 } = days[0]?.[0]?.reward[0] ?? {};
    const waiting = days.flat().filter(({ day, missionid }) => {
      const task = this.GetTaskInfo(day, missionid);
      return task && task.status !== ZhuanZhiTaskStatu.GETREWARD;
    });
    return { type, id, count: waiting.reduce((sum, { reward }) => sum + (reward[0]?.count ?? 0), 0) };
  }

  /** Whether the player could take the pill now. */
  CheckDragRedPoint(): boolean {
    return !this.isUsingDrag && Checker.Datas(GG.Config.zzBaseConfig?.yanxiu, false);
  }

  /** Whether there is enough experience for the next level. */
  CheckUpgrade(): boolean {
    const needed = expForNext(GG.Config.zyExpConfig, this.curLevel);
    return needed !== undefined && GG.ZhuanZhiModel.curExpBallValue >= needed;
  }

  private _talentRows(talent: number): readonly TalentRow[] | undefined {
    return GG.Config.zhuanzhitalentskillConfig?.[this.professionType]?.[talent];
  }

  /** Tasks of the present round that the player has, of one day or of all. */
  private _tasksOfRound(ofDay?: number): Task[] {
    const rows = (GG.Config.xiulianConfig?.[GG.ZhuanZhiModel.curRound] ?? []).flat();
    return rows
      .filter(({ day }) => ofDay === undefined || day === ofDay)
      .flatMap(({ day, missionid }) => this.GetTaskInfo(day, missionid) ?? []);
  }
}
