import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockType } from '../../core/deblocking/DeblockType';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { poolMaximum } from './classChangeRules';
import { ZhuanZhiConst } from './ZhuanZhiConst';
import { ZhuanZhiInfo } from './ZhuanZhiInfo';

type Round = Pick<Sproto['sc_turnjob_info_request'], 'round' | 'currentday'>;

const taskWindow = 'ZhuanZhiTaskMainWin';

/** Professions: trainings that lead to them, the experience that they share, and their talents. */
export class ZhuanZhiModel extends BaseSystem {
  /** By profession. */
  readonly mZhuanZhiList = new Map<number, ZhuanZhiInfo>();
  /** Each training is a round of tasks. */
  curRound = 0;
  /** Days of the training that are open. */
  curTaskDay = 0;
  /** Experience for all professions. */
  curExpBallValue = 0;
  /** How often the player has bought experience today, and how much he has gained. */
  curBuyNumn = 0;
  todayGetExp = 0;
  /** The profession that the player follows; 0 for none yet. */
  curProfesionType = 0;
  /** By round: how many days it has. */
  readonly mRound2Day = new Map<number, number>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_turnjob_info, this._onInfo);
    this.regNetMsg(S2cProtocol.sc_turnjob_update, this._onUpdate);
    this.regNetMsg(S2cProtocol.sc_turnjob_update_task, this._onTask);
    this.regNetMsg(S2cProtocol.sc_turnjob_exp_change, ({ exp, todayget }) => {
      this.curExpBallValue = exp ?? this.curExpBallValue;
      this.todayGetExp = todayget ?? this.todayGetExp;
      GG.MessageCenter.dispatch(MessageDef.ZHUANZHI_EXP);
    });
    this.regNetMsg(S2cProtocol.sc_turnjob_talent_skill_change, ({ jobid, point = 0 }) =>
      this._changeTalents(jobid, (info) => {
        info.talentNum = point;
      }),
    );
    this.regNetMsg(S2cProtocol.sc_turnjob_talent_update, ({ jobid, talentskill }) => {
      if (talentskill?.skillid) this._changeTalents(jobid, (info) => info.learn(talentskill));
    });
  }

  protected override Init(): void {
    const { zzBiographyConfig, xiulianConfig } = GG.Config;
    for (const profession of Object.keys(zzBiographyConfig ?? {}).map(Number)) this._infoOf(profession);
    for (const [round, days] of Object.entries(xiulianConfig ?? {})) {
      this.mRound2Day.set(Number(round), days?.length ?? 0);
    }
    ZhuanZhiConst.InitCareerSkillMap();
    ZhuanZhiConst.InitCareerSkillLvsMap();
  }

  // Requests

  /** Begins the training for a profession. */
  SendOpen(profession: number): void {
    this.Rpc(C2sProtocol.cs_turnjob_new, { id: profession }, ({ result }) => {
      if (result) GG.ViewManager.openUI(taskWindow, 'ZhuanZhiTaskMainPanel', profession);
    });
  }

  SendGetTaskReward(stageid: number, day: number, taskid: number): void {
    this.Rpc(C2sProtocol.cs_turnjob_takereward, { stageid, day, taskid });
  }

  /** Takes up a profession after its training, and raises it later on. The first one is followed at once. */
  SendLevel(profession: number, closesTasks = false): void {
    this.Rpc(C2sProtocol.cs_turnjob_uplevel, { id: profession }, ({ result }) => {
      if (!result) return;
      if (!this.curProfesionType) this.SendSelectJob(profession);
      if (closesTasks && GG.ViewManager.isShow(taskWindow)) GG.ViewManager.close(taskWindow);
    });
  }

  /** Takes the pill that ends a training. */
  SendUseDan(): void {
    this.Rpc(C2sProtocol.cs_turnjob_use_drag);
  }

  /** Each time is dearer than the one before. */
  SendBuyExp(): void {
    this.Rpc(C2sProtocol.cs_turnjob_buy_exp, undefined, ({ buycount, addexp }) => {
      this.curBuyNumn = buycount || this.curBuyNumn;
      if (addexp) GG.UserTips.InfoTip(`获得经验+${addexp}`);
      GG.MessageCenter.dispatch(MessageDef.ZHUANZHI_INFO);
    });
  }

  SendTalentLv(profession: number, talent: number): void {
    this.Rpc(C2sProtocol.cs_turnjob_upgrade_talent, { jobid: profession, skillid: talent });
  }

  /** Follows another profession. */
  SendSelectJob(profession: number): void {
    this.Rpc(C2sProtocol.cs_turnjob_equip_turnjob, { jobid: profession }, ({ jobid }) => {
      if (!jobid) return;
      this.curProfesionType = jobid;
      GG.MessageCenter.dispatch(MessageDef.ZHUANZHI_INFO);
    });
  }

  // Questions

  GetZhuanZhiInfo(profession: number): ZhuanZhiInfo | undefined {
    return this.mZhuanZhiList.get(profession);
  }

  /** The highest level of all professions; 0 before the first. */
  GetJobMaxLv(): number {
    return Math.max(0, ...this._those(() => true).map(({ curLevel }) => curLevel));
  }

  /** What the pool holds, and what can be gained in a day. */
  GetJobMaxExp(): number {
    return poolMaximum(this.GetJobMaxLv());
  }

  /** How many professions the player has taken up. */
  GetOpenJobNum(): number {
    return this._those(({ curLevel }) => curLevel > 0).length;
  }

  /** The first profession that is in training and not taken up yet; 0 for none. */
  GetOpenTaskType(): number {
    const begun = this._those(({ isOpenTask, curLevel }) => isOpenTask && !curLevel);
    return begun.length ? Math.min(...begun.map(({ professionType }) => professionType)) : 0;
  }

  /** Whether the reward of a task waits. */
  CheckTaskRedPoint(): boolean {
    return this._those((info) => info.isOpenTask && info.CheckTaskIsRed()).length > 0;
  }

  /** Whether a profession that was trained can rise. */
  canRise(): boolean {
    return this._those((info) => info.isOpenTask && info.CheckUpgrade()).length > 0;
  }

  /** Picture of the way to the professions. */
  GetZhuanZhiIcon(): string {
    const { zzBaseConfig, zzBiographyConfig } = GG.Config;
    const row = this.curProfesionType ? zzBiographyConfig?.[this.curProfesionType] : zzBaseConfig;
    return row?.rukou ?? '';
  }

  private _those(isWanted: (info: ZhuanZhiInfo) => boolean): ZhuanZhiInfo[] {
    return [...this.mZhuanZhiList.values()].filter(isWanted);
  }

  // News

  private _onInfo(push: Sproto['sc_turnjob_info_request']): void {
    const { turnjobinfo = [], exp, buyexpcount, todayget, equipjob = 0 } = push;
    for (const record of turnjobinfo) this.mZhuanZhiList.get(record.jobid ?? 0)?.UpdateInfo(record);
    this._takeRound(push);
    this.curExpBallValue = exp ?? this.curExpBallValue;
    this.curBuyNumn = buyexpcount ?? this.curBuyNumn;
    this.todayGetExp = todayget ?? this.todayGetExp;
    this.curProfesionType = equipjob;
    this._tell();
  }

  private _onUpdate(push: Sproto['sc_turnjob_update_request']): void {
    const { turnjobinfo } = push;
    if (!turnjobinfo?.jobid) return;
    this._infoOf(turnjobinfo.jobid).UpdateInfo(turnjobinfo);
    this._takeRound(push);
    this._tell();
  }

  private _onTask(push: Sproto['sc_turnjob_update_task_request']): void {
    const info = this.mZhuanZhiList.get(push.jobid ?? 0);
    if (!info || !push.updatetask) return;
    info.UpdateSingleTaskData(push);
    GG.MessageCenter.dispatch(MessageDef.ZHUANZHI_TASK_UPDATE);
  }

  private _changeTalents(profession = 0, change: (info: ZhuanZhiInfo) => void): void {
    const info = this.mZhuanZhiList.get(profession);
    if (!info?.isAct) return;
    change(info);
    GG.MessageCenter.dispatch(MessageDef.ZHUANZHI_INFO);
  }

  /** Days beyond the end of a round do not count. */
  private _takeRound({ round, currentday }: Round): void {
    this.curRound = round ?? this.curRound;
    const day = currentday ?? this.curTaskDay;
    this.curTaskDay = Math.min(day, this.mRound2Day.get(this.curRound) || day);
  }

  private _tell(): void {
    GG.MessageCenter.dispatch(MessageDef.ZHUANZHI_INFO);
    // Other functions wait for professions.
    Deblocking.Update(DeblockType.OpenJob);
  }

  private _infoOf(profession: number): ZhuanZhiInfo {
    const info = this.mZhuanZhiList.get(profession) ?? new ZhuanZhiInfo(profession);
    this.mZhuanZhiList.set(profession, info);
    return info;
  }
}
