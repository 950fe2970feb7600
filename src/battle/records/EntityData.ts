/*
 * Keeps the changing values of one fighter and looks up the fixed ones, such as name, level and
 * body, in the monster data by `configID` at each call. Getters without a source here answer
 * undefined or an empty string; subclasses override those they can fill.
 */
import { AttributeType } from '../constants/things';
import { AppearanceConfig } from './AppearanceConfig';
import type { MonsterCF } from './MonsterCF';
import { MonsterDataManager } from './MonsterDataManager';

const usualSkill = 14001;

/** The plain values of a fighter. */
export class EntityData {
  skillsData: number[] = [];
  attributeData: number[] = [];
  sex = 0;
  job = 1;
  x = 0;
  y = 0;
  scale = 1;
  entityName: string | undefined;
  configID: number | undefined;
  handle: number | undefined;
  masterHandle = 0;
  serverId: number | undefined;
  guildName: string | undefined;
  guildID: number | undefined;
  posIndex = 0;
  side = 0;

  /**
   * Keeps the given list itself, so `setAtt` writes into the caller's array too.
   */
  parserAtt(list: number[]): void {
    this.attributeData = list;
  }

  getAtt(type: AttributeType): number {
    return this.attributeData[type] || 0;
  }

  GetAttr(type: AttributeType): number {
    return this.getAtt(type);
  }

  /**
   * Only life is held at 0 or above: setting it to -30 stores 0, while other attributes may be
   * negative.
   */
  setAtt(type: AttributeType, value: number): void {
    this.attributeData[type] = type === AttributeType.atHP ? Math.max(0, value) : value;
  }

  setPos(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  GetName(): string | undefined {
    return this._monster?.name;
  }

  get lv(): number | undefined {
    return this._monster?.level;
  }

  /**
   * A fighter without skills still gets the usual one, so the list is not empty.
   */
  GetSkillIDs(): readonly number[] {
    return this.skillsData.length ? this.skillsData : [usualSkill];
  }

  GetBodyId(): number | undefined {
    return this._monster?.actionid;
  }

  GetBodyResPath(): string | undefined {
    const body = this.GetBodyId();
    return body ? AppearanceConfig.GetAppe(body, this.job, this.sex) : undefined;
  }

  HasPlot(): string | undefined {
    return this._monster?.talk;
  }

  GetHeadImgName(): string {
    return '';
  }

  GetHeadImgName2(): string {
    return '';
  }

  GetTitle(): number | undefined {
    return undefined;
  }

  GetWeaponId(): number | undefined {
    return undefined;
  }

  GetWingId(): number | undefined {
    return undefined;
  }

  GetRideId(): number | undefined {
    return undefined;
  }

  IsSide(): boolean {
    return this.side === 2;
  }

  /**
   * Only undefined means no monster; a `configID` of 0 is looked up.
   */
  private get _monster(): MonsterCF | undefined {
    return this.configID === undefined ? undefined : MonsterDataManager.ins().GetMonInfo(this.configID);
  }
}
