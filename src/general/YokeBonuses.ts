import { rowsOf } from '../config/tables';
import { AttributeData } from '../core/attr/AttributeData';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import type { GeneralModel } from './GeneralModel';
import type { BonusAttribute } from './tables';
import { yokeStar } from './yokeStar';

const usualCap = 9;

/** Groups of generals who strengthen each other by their stars. */
export abstract class YokeBonuses extends BaseSystem {
  /** By kind of general. */
  protected readonly m_GeneralId2YokeId = new Map<number, number>();

  constructor(protected readonly m_Model: GeneralModel) {
    super();
  }

  protected override Init(): void {
    for (const [id, row] of Object.entries(GG.Config.petRelationConfig ?? {})) {
      for (const kind of row?.team ?? []) this.m_GeneralId2YokeId.set(Number(kind), Number(id));
    }
  }

  GetYokeIdByGeneralId(generalId: number): number {
    return this.m_GeneralId2YokeId.get(generalId) ?? 0;
  }

  /** The star that two of them have reached. */
  GetYokeArbitrarilyTwoMaxStarByYokeId(yokeId: number): number {
    return yokeStar(this._starsOf(yokeId), 2, this._capOf(yokeId, 0));
  }

  /** The star that all of them have reached. */
  GetYokeAllMaxStarByYokeId(yokeId: number): number {
    return yokeStar(this._starsOf(yokeId), this._teamOf(yokeId).length, this._capOf(yokeId, 1));
  }

  /** Nothing without a bonus. Some attributes also raise the role; if wanted, only those. */
  GetYokeTotalAdditionAttr(yokeId: number, roleFieldsOnly = false): BonusAttribute[] | undefined {
    const bonuses = GG.Config.petRelationAttrConfig?.[yokeId];
    const ofTwo = this.GetYokeArbitrarilyTwoMaxStarByYokeId(yokeId);
    if (!ofTwo || !bonuses) return undefined;
    const read = (group: number, star: number) =>
      (bonuses[group]?.[star]?.attr ?? []).filter(({ field }) => !roleFieldsOnly || field === 1);
    const ofAll = this.GetYokeAllMaxStarByYokeId(yokeId);
    const total: BonusAttribute[] = read(0, ofTwo).map((one) => ({ ...one }));
    for (const bonus of ofAll ? read(1, ofAll) : []) {
      const same = total.find(({ type }) => type === bonus.type);
      if (same) same.value += bonus.value;
      else total.push({ ...bonus });
    }
    return total;
  }

  GetAllTeamYokeAdditionAttr(roleFieldsOnly = false): AttributeData[] {
    return rowsOf(GG.Config.petRelationConfig).reduce<AttributeData[]>(
      (sum, { id }) => AttributeData.AttrAddition(sum, this.GetYokeTotalAdditionAttr(id, roleFieldsOnly)),
      [],
    );
  }

  private _teamOf(yokeId: number): readonly number[] {
    return GG.Config.petRelationConfig?.[yokeId]?.team ?? [];
  }

  private _starsOf(yokeId: number): number[] {
    return this._teamOf(yokeId).flatMap(
      (kind) => this.m_Model.GetMaxStarGeneralInfoByIdNotBattle(Number(kind))?.mstar ?? [],
    );
  }

  private _capOf(yokeId: number, group: number): number {
    const caps = GG.Config.petRelationConfig?.[yokeId]?.maxlevel;
    return caps ? (caps[group] ?? 0) : usualCap;
  }
}
