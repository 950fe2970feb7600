/*
 * Holds the growth of one activated soul and answers what its present state gives, costs and
 * allows. UpdateInfo copies the server's record into plain numbers, and the other methods join
 * these with table rows on each call, so nothing computed is stored and nothing can go stale.
 * Paths of growth share one pattern: the row of the present level holds the cost of the next step,
 * and the absence of a next row means the top. Talent groups and the highest star come from
 * GG.GeneralSoulModel, which must be set before those are asked for.
 */
import { ItemConfig } from '../../config/ItemConfig';
import { rowsOf } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { ofSteps, times } from '../../shared/growth/attributeSums';
import { GeneralSoulConst } from './GeneralSoulConst';
import * as rules from './soulRules';
import type { GeneralSoulRow, GeneralSoulStarRow, SoulCastRow, SoulLevelRow, SoulStoneRow } from './tables';

type Attributes = readonly Attribute[];
type Costs = readonly RewardEntry[] | undefined;

/** A soul that the player has activated. */
export class GeneralSoulInfo implements rules.SoulGrowth {
  lv = 0;
  /** Steps within the level. */
  exp = 0;
  castLv = 0;
  starLv = 0;
  starExp = 0;
  talents: rules.Levels = {};
  stones: rules.Levels = {};

  constructor(readonly id: number) {}

  /** What the server tells of talents adds to what is known. */
  UpdateInfo(record: Sproto['general_soul']): void {
    // A missing group counts as level 0 without steps, so a record must carry in full everything
    // but the talents.
    const { levelData, zhuhuenData, shengxingData, telentData = [], StoneData = [] } = record;
    this.lv = levelData?.level ?? 0;
    this.exp = levelData?.exp ?? 0;
    this.castLv = zhuhuenData?.level ?? 0;
    this.starLv = shengxingData?.level ?? 0;
    this.starExp = shengxingData?.exp ?? 0;
    const learnt = telentData.map(({ skillId = 0, level = 0 }) => [skillId, level]);
    // Talents merge: with 11 at 2 known, a record naming only 12 leaves 11 at 2. Stones below are
    // replaced as a whole.
    this.talents = { ...this.talents, ...Object.fromEntries(learnt) };
    this.stones = Object.fromEntries(StoneData.map(({ id = 0, level = 0 }) => [id, level]));
  }

  GetListConofig(): GeneralSoulRow | undefined {
    return GeneralSoulConst.GetGeneralSoulListConfig(this.id);
  }
  GetQaulity(): number {
    return this.GetListConofig()?.quality ?? 0;
  }

  // Levels. Without a cost there is no next step.

  GetUpLevelConfig(isNext = false): SoulLevelRow | undefined {
    // Number(isNext) adds 1 for the next row; past the last row this is undefined, which
    // IsMaxUpLevel relies on.
    return GG.Config.jianghunLvproConfig?.[this.lv + Number(isNext)];
  }
  GetUpLevelCost(): Costs {
    return this.GetUpLevelConfig()?.cost;
  }
  GetUpLevelAttrs(isNext = false): Attributes {
    // Steps count only within the present level; the next one is shown as it begins, with none
    // taken.
    return ofSteps(this.GetUpLevelConfig(isNext), isNext ? 0 : this.exp);
  }
  IsMaxUpLevel(): boolean {
    return !this.GetUpLevelConfig(true);
  }
  IsCanUpLevel(): boolean {
    return canPay(this.GetUpLevelCost());
  }

  // Stars

  GetUpStarConfig(isNext = false): GeneralSoulStarRow | undefined {
    return GG.Config.jianghunStarConfig?.[this.id]?.[this.starLv + Number(isNext)];
  }
  GetUpStarCost(): Costs {
    return this.GetUpStarConfig()?.cost;
  }
  GetUpStarAttrs(isNext = false): Attributes {
    return ofSteps(this.GetUpStarConfig(isNext), isNext ? 0 : this.starExp);
  }
  IsMaxUpStarLevel(): boolean {
    return !this.GetUpStarConfig(true);
  }
  IsCanUpStar(): boolean {
    return canPay(this.GetUpStarCost());
  }

  // Casting

  GetCastSoulConfig(isNext = false): SoulCastRow | undefined {
    return GG.Config.jianghunZhuhunConfig?.[this.castLv + Number(isNext)];
  }
  GetCastSoulCost(): Costs {
    return this.GetCastSoulConfig()?.cost;
  }
  GetCastSoulAttrs(): Attributes {
    return this.GetCastSoulConfig()?.atter ?? [];
  }
  IsMaxCastSoulLevel(): boolean {
    return !this.GetCastSoulConfig(true);
  }
  IsCanCastSoul(): boolean {
    return canPay(this.GetCastSoulCost());
  }

  // Talents

  GetTalentType(): number {
    return this.GetListConofig()?.Talent ?? 1;
  }
  GetRemainingTalentPoint(): number {
    // The row of the level holds the total of points, not an increase: 6 points with talents at 2
    // and 1 leave 3.
    return rules.pointsLeft(GG.Config, this);
  }
  GetTalentLevel(talent: number): number {
    return this.talents[talent] ?? 0;
  }
  IsCanUpTalant(): boolean {
    const points = this.GetRemainingTalentPoint();
    return GG.GeneralSoulModel.GetTaletGroupByType(this.GetTalentType()).some((talent) => {
      // A talent without a number of points needs none, so it passes even when no points are left.
      if ((talent.prointtalent ?? 0) > points || !rules.isTalentOpen(talent, this.talents)) return false;
      // The row of the present level holds the price of the next one; a talent at its top has no
      // price and does not count.
      return canPay(GeneralSoulConst.GetTalentEffectConfig(talent.id, this.GetTalentLevel(talent.id))?.consume);
    });
  }

  // Stones; their numbers begin with 1.

  GetStoneBaseCfg(): readonly SoulStoneRow[] {
    return rules.stonesOf(GG.Config, this.id);
  }
  GetStoneNum(): number {
    return this.GetStoneBaseCfg().length;
  }
  GetStoneIcon(): string {
    return GeneralSoulConst.GetStoneIconBySoulQuality(this.GetQaulity());
  }
  GetStoneLevel(stone: number): number {
    return this.stones[stone] ?? 0;
  }
  GetStoneUpCost(stone: number): Costs {
    // The price depends on the stone alone, not on its level. Numbers begin with 1 and rows with
    // 0, hence the shift.
    return this.GetStoneBaseCfg()[stone - 1]?.cost;
  }
  /** Stars let them rise further. */
  CheckStoneIsCanUpStone(stone: number): boolean {
    return this.GetStoneLevel(stone) < GeneralSoulConst.GetStoneCurMaxLevel(this.starLv);
  }
  /** No star lets it rise any further. */
  CheckStoneIsMaxLevel(stone: number): boolean {
    const highest = GeneralSoulConst.GetStoneCurMaxLevel(GG.GeneralSoulModel.GetMaxStarLv(this.id));
    // Without limits in the table highest is 0, and a stone at level 0 would pass as finished but
    // for the first check.
    return highest > 0 && !this.CheckStoneIsCanUpStone(stone) && this.GetStoneLevel(stone) >= highest;
  }
  IsCanUpStone(): boolean {
    return this.GetStoneBaseCfg().some(({ cost }, index) => this.CheckStoneIsCanUpStone(index + 1) && canPay(cost));
  }
  /** A stone that has no level yet tells what its first would give. */
  GetStoneAttr(stone: number): Attributes {
    // For display only: level 0 is treated as 1 here, while GetPower counts such a stone as
    // nothing.
    return times(this.GetStoneBaseCfg()[stone - 1]?.attrpower1, this.GetStoneLevel(stone) || 1);
  }
  /** The same for what raises the whole soul. */
  GetStoneAttr2(stone: number): Attributes {
    return times(this.GetStoneBaseCfg()[stone - 1]?.attrpower2, this.GetStoneLevel(stone) || 1);
  }
  GetCurStoneSuitLevel(): number {
    return rules.suitLevel(GG.Config, this);
  }
  /** 0 after the last. */
  GetNextSuitLevel(): number {
    const level = this.GetCurStoneSuitLevel();
    // Takes the first row above the level, so rows must ascend: with rows for 5 and 10, stones at
    // 7 lead to 10.
    return rowsOf(GG.Config.fushiAttrConfig).find((row) => row.level > level)?.level ?? 0;
  }
  GetStoneSuitAttr(): Attributes {
    return rules.suitOf(GG.Config, this);
  }

  GetPower(): number {
    // The rules take this object itself as the growth, so its field names must stay those of
    // SoulGrowth.
    return ItemConfig.CalcAttrScoreValue(rules.attributesOfSoul(GG.Config, this));
  }
}

const canPay = (costs: Costs): boolean => Checker.Datas(costs, false);
