import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';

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
  /** Levels by profession. */
  private readonly _levels = new Map<number, number>();
  /** Professions whose training has begun at some time. */
  private readonly _trained = new Set<number>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_turnjob_info, ({ turnjobinfo = [] }) => this._take(turnjobinfo));
    this.regNetMsg(S2cProtocol.sc_turnjob_update, ({ turnjobinfo }) => {
      if (turnjobinfo?.jobid) this._take([turnjobinfo]);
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
    return [...this._levels.values()].filter((level) => level > 0).length;
  }

  /** The first profession that is in training and not taken up yet; 0 for none. */
  GetOpenTaskType(): number {
    const begun = [...this._trained].filter((profession) => !this._levels.get(profession));
    return begun.length ? Math.min(...begun) : 0;
  }

  private _take(professions: readonly Sproto['turnjob_info'][]): void {
    for (const { jobid = 0, level = 0, isactive } of professions) {
      this._levels.set(jobid, level);
      if (isactive) this._trained.add(jobid);
    }
    GG.MessageCenter.dispatch(MessageDef.ZHUANZHI_INFO);
    Deblocking.Update(DeblockType.OpenJob);
  }
}
