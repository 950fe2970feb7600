import { rowsOf } from '../config/tables';
import { AttributeData } from '../core/attr/AttributeData';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import type { GeneralModel } from './GeneralModel';
import type { BonusAttribute } from './tables';
import { yokeGifts, yokeStars } from './yokeRules';

/** Groups of generals who strengthen each other by their stars. */
export abstract class YokeBonuses extends BaseSystem {
  /** By kind of general. */
  protected readonly m_GeneralId2YokeId = new Map<number, number>();

  constructor(protected readonly m_Model: GeneralModel) {
    super(m_Model);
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
    return this._starsOf(yokeId).ofTwo;
  }

  /** The star that all of them have reached. */
  GetYokeAllMaxStarByYokeId(yokeId: number): number {
    return this._starsOf(yokeId).ofAll;
  }

  /** Nothing without a bonus. Some attributes also raise the role; if wanted, only those. */
  GetYokeTotalAdditionAttr(yokeId: number, roleFieldsOnly = false): BonusAttribute[] | undefined {
    const bonuses = GG.Config.petRelationAttrConfig?.[yokeId];
    const stars = this._starsOf(yokeId);
    return stars.ofTwo && bonuses ? yokeGifts(bonuses, stars, roleFieldsOnly) : undefined;
  }

  GetAllTeamYokeAdditionAttr(roleFieldsOnly = false): AttributeData[] {
    return rowsOf(GG.Config.petRelationConfig).reduce<AttributeData[]>(
      (sum, { id }) => AttributeData.AttrAddition(sum, this.GetYokeTotalAdditionAttr(id, roleFieldsOnly)),
      [],
    );
  }

  private _starsOf(yokeId: number) {
    const yoke = GG.Config.petRelationConfig?.[yokeId];
    const starOf = (kind: number) => this.m_Model.GetMaxStarGeneralInfoByIdNotBattle(Number(kind))?.mstar ?? [];
    return yokeStars(yoke ?? {}, yoke?.team?.flatMap(starOf) ?? []);
  }
}
