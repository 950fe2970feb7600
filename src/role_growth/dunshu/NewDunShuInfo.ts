import { ItemConfig } from '../../config/ItemConfig';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import type { BookStepRow } from '../tables';
import { type BookGrowth, grownAttributes, injectRate, raisedAttributes } from './bookRules';

/** A book that the player owns. */
export class NewDunShuInfo implements BookGrowth {
  id = 0;
  stengthenLv = 0;
  refineLv = 0;
  refineExp = 0;
  zhuLingLv = 0;
  zhuLingExp = 0;
  /** Drawn by lot; none before the first time. */
  xilianAttrs: readonly Attribute[] = [];

  UpdateInfo(record: Sproto['dunshu_info']): void {
    const { id = 0, level = 0, refine = 0, refinenum = 0, honeattr = [], inject = 0, injectnum = 0 } = record;
    Object.assign(this, { id, stengthenLv: level, refineLv: refine, refineExp: refinenum });
    Object.assign(this, { zhuLingLv: inject, zhuLingExp: injectnum });
    this.xilianAttrs = honeattr.map(({ type = 0, value = 0 }) => ({ type, value }));
  }

  // The present level of each way, or the next one; nothing where that does not exist

  GetRefineCfg(isNext = false): BookStepRow | undefined {
    return GG.Config.newdunshuLvproConfig?.[this.id]?.[this.refineLv + Number(isNext)];
  }

  GetZhuLingCfg(isNext = false): BookStepRow | undefined {
    return GG.Config.newdunshuZhulingConfig?.[this.id]?.[this.zhuLingLv + Number(isNext)];
  }

  /** Infusing begins where refining ends. */
  get isRefined(): boolean {
    return !this.GetRefineCfg()?.cost;
  }

  // What it gives

  GetStreAndRefineAttrs(): Attribute[] {
    return grownAttributes(GG.Config, this);
  }

  /** By how many percent infusing raises it. */
  GetZhuLingRate(): number {
    return injectRate(GG.Config, this);
  }

  GetPower(): number {
    const grown = ItemConfig.CalcAttrScoreValue(raisedAttributes(GG.Config, this));
    return grown + ItemConfig.CalcAttrScoreValue(this.xilianAttrs);
  }

  // Whether the player can pay for a step

  IsStrength(): boolean {
    const { quality = 0 } = GG.Config.newdunshuListConfig[this.id] ?? {};
    return Checker.Datas(GG.Config.newdunshuLvupConfig?.[quality]?.[this.stengthenLv]?.cost, false);
  }

  IsRefine(): boolean {
    return Checker.Datas(this.GetRefineCfg()?.cost, false);
  }

  IsZhuLing(): boolean {
    return this.isRefined && Checker.Datas(this.GetZhuLingCfg()?.cost, false);
  }
}
