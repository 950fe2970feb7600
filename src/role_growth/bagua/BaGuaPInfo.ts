import { ItemConfig } from '../../config/ItemConfig';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import * as rules from './baguaRules';
import type { BaguaGateRow, BaguaPartRow, BaguaRuneRow, BaguaTypeRow } from './tables';

type List = readonly Attribute[];

/** A card as the server tells it; it is activated with its first part. */
export class BaGuaPInfo implements rules.BaguaCard {
  strengthLv = 0;
  awakeData: rules.BaguaCard['awakeData'] = [];
  fuYinLv = 0;
  specialLv = 0;
  specialExp = 0;

  constructor(readonly type: number) {}

  UpdateInfo({ level = 0, data = [], runnesLevel = 0, qimeng }: Sproto['bagua_card']): void {
    this.strengthLv = level;
    this.awakeData = data.map((part) => ({ id: part.id ?? 0, level: part.level ?? 0 }));
    this.fuYinLv = runnesLevel;
    this.specialLv = qimeng?.level ?? 0;
    this.specialExp = qimeng?.exp ?? 0;
  }

  // Its rows

  GetListCfg(): BaguaTypeRow | undefined {
    return GG.Config.baguapaiTypeConfig?.[this.type];
  }
  GetAwakeCfg(partId: number): BaguaPartRow | undefined {
    return GG.Config.baguapaiPartConfig?.[this.type]?.[partId];
  }
  GetAwakeDate(partId: number): { id: number; level: number } | undefined {
    return this.awakeData.find(({ id }) => id === partId);
  }
  GetStrengthCfg() {
    return GG.Config.baguapaiLevelupConfig?.[this.type]?.[this.strengthLv];
  }
  GetFuYinCfg(): BaguaRuneRow | undefined {
    return GG.Config.baguapaiFuyinConfig?.[this.type]?.[this.fuYinLv];
  }
  GetSpecialCfg(): BaguaGateRow | undefined {
    return GG.Config.baguapaiQimenConfig?.[this.type]?.[this.specialLv];
  }
  /** In percent. */
  GetSpecialRate(): number {
    return this.GetSpecialCfg()?.attrpower3 ?? 0;
  }

  // What it gives

  GetStageLv(): number {
    return rules.strengthStage(this);
  }
  GetSlAwakeAttrs(partId: number): List {
    return rules.ofPart(GG.Config, this, partId);
  }
  GetAllAwakeAttrs(): List {
    return rules.ofParts(GG.Config, this);
  }
  GetStrengthAttrs(): List {
    return rules.ofStrength(GG.Config, this);
  }
  GetStrengthAddAttrs(): List {
    return rules.ofStages(GG.Config, this);
  }
  GetFuYinAttrs(): List {
    return rules.ofRunes(GG.Config, this);
  }
  GetFuYinAddAttrs(): List {
    return rules.ofRuneStages(GG.Config, this);
  }
  /** What each stage of the runes adds. */
  GetFuYinSpeAttrs(): readonly List[] {
    return rules.runeGifts(GG.Config, this.type);
  }
  GetSpeicalAttrs(): List {
    return rules.ofGates(GG.Config, this);
  }
  /** What the gates add to their own attributes. */
  GetSpeicalAddAttrs(): List {
    return rules.ofGateRate(GG.Config, this);
  }

  GetPower(): number {
    return powerOf(...rules.attributesOfCard(GG.Config, this));
  }

  // Whether the next step is allowed and can be paid for

  IsSingleAwake(partId: number): boolean {
    return Checker.Datas(this.GetAwakeCfg(partId)?.cost, false);
  }
  IsCanAwake(): boolean {
    return GG.BaGuaPModel.IsNoAwake(this.type);
  }
  IsStrength(): boolean {
    const isAllowed = this.strengthLv < rules.strengthLimit(GG.Config, this);
    return this._isActive && isAllowed && Checker.Datas(this.GetStrengthCfg()?.cost, false);
  }
  IsFuYin(): boolean {
    return this._isActive && Checker.Datas(this.GetFuYinCfg()?.cost, false);
  }
  IsSpeical(): boolean {
    return this._isActive && Checker.Datas(this.GetSpecialCfg()?.cost, false);
  }

  private get _isActive(): boolean {
    return this.awakeData.length > 0;
  }
}

/** Each list is rounded for itself. */
export const powerOf = (...lists: readonly List[]): number =>
  lists.reduce((sum, list) => sum + ItemConfig.CalcAttrScoreValue(list), 0);
