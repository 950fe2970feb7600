import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { ZhuanZhiInfo } from './ZhuanZhiInfo';

declare module '../config/tables' {
  interface ConfigTables {
    /** `open`: the function that professions need. */
    zzBaseConfig: { rukou: string; open?: number };
    /** By profession. `rukou2` is the picture of the way to its tasks. */
    zzBiographyConfig: Table<{ rukou: string; rukou2?: string }>;
  }
}

/** Professions and their talents. */
export class ZhuanZhiModel extends BaseSystem {
  /** The profession that the player follows; 0 for none yet. */
  curProfesionType = 0;
  /** Days of the training that are open. */
  curTaskDay = 0;
  /** Experience for all professions. */
  curExpBallValue = 0;
  /** By profession. */
  readonly mZhuanZhiList = new Map<number, ZhuanZhiInfo>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_turnjob_info, ({ turnjobinfo = [], currentday, exp }) => {
      this.curExpBallValue = exp ?? this.curExpBallValue;
      this._take(turnjobinfo, currentday);
    });
    this.regNetMsg(S2cProtocol.sc_turnjob_update, ({ turnjobinfo, currentday }) => {
      if (turnjobinfo?.jobid) this._take([turnjobinfo], currentday);
    });
  }

  /** Picture of the way to the professions. */
  GetZhuanZhiIcon(): string {
    const { zzBaseConfig, zzBiographyConfig } = GG.Config;
    const row = this.curProfesionType ? zzBiographyConfig?.[this.curProfesionType] : zzBaseConfig;
    return row?.rukou ?? '';
  }

  /** How many professions have begun. */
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

  private _those(isWanted: (info: ZhuanZhiInfo) => boolean): ZhuanZhiInfo[] {
    return [...this.mZhuanZhiList.values()].filter(isWanted);
  }

  private _take(professions: readonly Sproto['turnjob_info'][], day = this.curTaskDay): void {
    this.curTaskDay = day;
    for (const record of professions) {
      const { jobid = 0 } = record;
      const info = this.mZhuanZhiList.get(jobid) ?? new ZhuanZhiInfo(jobid);
      info.UpdateInfo(record);
      this.mZhuanZhiList.set(jobid, info);
    }
    GG.MessageCenter.dispatch(MessageDef.ZHUANZHI_INFO);
    Deblocking.Update(DeblockType.OpenJob);
  }
}
