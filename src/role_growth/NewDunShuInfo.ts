import { Checker } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';
import './tables';

/** A book that the player owns. */
export class NewDunShuInfo {
  id = 0;
  stengthenLv = 0;
  refineLv = 0;
  zhuLingLv = 0;

  UpdateInfo({ id = 0, level = 0, refine = 0, inject = 0 }: Sproto['dunshu_info']): void {
    Object.assign(this, { id, stengthenLv: level, refineLv: refine, zhuLingLv: inject });
  }

  // Whether the player can pay for a step

  IsStrength(): boolean {
    const { quality = 0 } = GG.Config.newdunshuListConfig[this.id] ?? {};
    return Checker.Datas(GG.Config.newdunshuLvupConfig?.[quality]?.[this.stengthenLv]?.cost, false);
  }

  IsRefine(): boolean {
    return Checker.Datas(this._refineCost, false);
  }

  /** Infusing begins where refining ends. */
  IsZhuLing(): boolean {
    const cost = GG.Config.newdunshuZhulingConfig?.[this.id]?.[this.zhuLingLv]?.cost;
    return !this._refineCost && Checker.Datas(cost, false);
  }

  private get _refineCost() {
    return GG.Config.newdunshuLvproConfig?.[this.id]?.[this.refineLv]?.cost;
  }
}
