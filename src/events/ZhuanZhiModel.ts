import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import './schema';

/** Professions and their talents. */
export class ZhuanZhiModel extends BaseSystem {
  /** Levels by profession. */
  private readonly _levels = new Map<number, number>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_turnjob_info, ({ turnjobinfo = [] }) => this._take(turnjobinfo));
    this.regNetMsg(S2cProtocol.sc_turnjob_update, ({ turnjobinfo }) => {
      if (turnjobinfo?.jobid) this._take([turnjobinfo]);
    });
  }

  /** How many professions have begun. */
  GetOpenJobNum(): number {
    return [...this._levels.values()].filter((level) => level > 0).length;
  }

  private _take(professions: readonly Sproto['turnjob_info'][]): void {
    for (const { jobid = 0, level = 0 } of professions) this._levels.set(jobid, level);
    GG.MessageCenter.dispatch(MessageDef.ZHUANZHI_INFO);
    Deblocking.Update(DeblockType.OpenJob);
  }
}
