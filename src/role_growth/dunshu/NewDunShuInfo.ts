import { ItemConfig } from '../../config/ItemConfig';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { readAttributes } from '../../shared/growth/attributeSums';
import * as rules from './bookRules';
import type { BookInjectRow, BookRefineRow, BookRow } from './tables';

/** A book that the player owns. */
export class NewDunShuInfo implements rules.BookGrowth {
  id = 0;
  stengthenLv = 0;
  refineLv = 0;
  refineExp = 0;
  xilianAttrs: readonly Attribute[] = [];
  zhuLingLv = 0;
  zhuLingExp = 0;

  UpdateInfo(record: Sproto['dunshu_info']): void {
    const { id = 0, level = 0, refine = 0, refinenum = 0, honeattr, inject = 0, injectnum = 0 } = record;
    Object.assign(this, { id, stengthenLv: level, refineLv: refine, refineExp: refinenum });
    Object.assign(this, { xilianAttrs: readAttributes(honeattr), zhuLingLv: inject, zhuLingExp: injectnum });
  }

  // Its rows: of the level that it has, or of the next one

  GetListCfg(): BookRow | undefined {
    return GG.Config.newdunshuListConfig?.[this.id];
  }
  GetStrengthCfg(next = false) {
    return rules.strengthRow(GG.Config, this, Number(next));
  }
  GetRefineCfg(next = false): BookRefineRow | undefined {
    return rules.refineRow(GG.Config, this, Number(next));
  }
  GetZhuLingCfg(next = false): BookInjectRow | undefined {
    return rules.injectRow(GG.Config, this, Number(next));
  }

  // What it gives

  GetStrenAttrs(next = false): Attribute[] {
    return rules.strengthenAttributes(GG.Config, this, Number(next));
  }
  GetRefineAttrs(next = false): Attribute[] {
    return rules.refineAttributes(GG.Config, this, Number(next));
  }
  GetZhuLingAttrs(next = false): Attribute[] {
    return rules.injectAttributes(GG.Config, this, Number(next));
  }
  GetStreAndRefineAttrs(): Attribute[] {
    return rules.grownAttributes(GG.Config, this);
  }
  /** In percent. */
  GetZhuLingRate(): number {
    return this.GetZhuLingCfg()?.attrpower3 ?? 0;
  }

  GetPower(): number {
    const { CalcAttrScoreValue } = ItemConfig;
    return CalcAttrScoreValue(rules.raisedAttributes(GG.Config, this)) + CalcAttrScoreValue(this.xilianAttrs);
  }

  GetSkillId(next = false): number {
    return this.GetRefineCfg(next)?.skill ?? 0;
  }

  // Whether the player can pay for a step

  IsStrength(): boolean {
    return Checker.Datas(this.GetStrengthCfg()?.cost, false);
  }
  IsRefine(): boolean {
    return Checker.Datas(this.GetRefineCfg()?.cost, false);
  }
  IsZhuLing(): boolean {
    return this.isRefined && Checker.Datas(this.GetZhuLingCfg()?.cost, false);
  }
  /** Infusing begins where refining ends. */
  get isRefined(): boolean {
    return rules.isRefined(GG.Config, this);
  }
}
