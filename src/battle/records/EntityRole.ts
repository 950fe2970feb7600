/*
 * Answers from its own fields and the skin tables what the base class takes from the monster data.
 * The base's `GetBodyResPath` calls the overridden `GetBodyId`, so it finds the body of the
 * fashion without being overridden itself.
 */
import { rowsOf, type Table } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import { EntityData } from './EntityData';

declare module '../../config/tables' {
  interface ConfigTables {
    RideSkinConfig: Table<{ pid: number }>;
  }
}

const rideTemplate = 1;
const usualBody = 1001;

/** The plain values of a player's character. */
export class EntityRole extends EntityData {
  bodyId = 0;
  rideId = 0;
  titleId = 0;
  /** The skins that it has, by kind of template. */
  readonly skins = new Map<number, readonly number[]>();

  override GetName(): string | undefined {
    return this.entityName;
  }

  /**
   * Unlike the base class, adds no usual skill: an empty list stays empty.
   */
  override GetSkillIDs(): readonly number[] {
    return this.skillsData;
  }

  override GetTitle(): number {
    return this.titleId;
  }

  override GetRideId(): number {
    return GG.Config.RideSkinConfig[this.rideId]?.pid ?? 0;
  }

  /**
   * Takes the fashion's row for the same sex; without one, the usual body.
   */
  override GetBodyId(): number {
    const rows = rowsOf(GG.Config.FashionSkinConfig[this.bodyId]);
    return rows.find(({ sex }) => sex === this.sex)?.pid ?? usualBody;
  }

  GetWeapontResPath(): string | undefined {
    return undefined;
  }

  /** Only the ride shows. */
  UpdateTemplateData(templateType: number, id: number, skinList: readonly number[]): void {
    if (templateType !== rideTemplate) return;
    this.rideId = id;
    this.skins.set(templateType, skinList);
  }
}
