import { FightHurtType, FightSkillType } from '../../battle/constants/battle';
import { FightType } from '../../battle/constants/FightType';
import { ThingType } from '../../battle/constants/things';
import type { MapModelBase } from '../../battle/models/MapModelBase';
import type { ThingInfo } from '../../battle/records/ThingInfo';
import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import type { ThingSkillInfo } from '../../battle/skills/ThingSkillInfo';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';

export enum ResultBattleStatisticsType {
  GeneralSkill = 0,
  DunShuSkill = 1,
  CombSKill = 2,
  Player = 3,
}

const { GeneralSkill, DunShuSkill, CombSKill, Player } = ResultBattleStatisticsType;

/** What one fighter or one skill has dealt and healed. */
export class BattleStatisticsInfo {
  private m_Atk = 0;
  private m_Heal = 0;
  private m_CombAtk = 0;
  private m_combHeal = 0;

  constructor(readonly Id: number) {}

  get Atk(): number {
    return -this.m_Atk || 0;
  }
  get Heal(): number {
    return this.m_Heal;
  }
  get CombAtk(): number {
    return -this.m_CombAtk || 0;
  }
  get CombHeal(): number {
    return this.m_combHeal;
  }

  GetMvpNum(): number {
    return this.Atk + this.Heal;
  }

  /** Lost life is below 0. */
  add(value: number, isSkill: boolean): void {
    if (isSkill) this[value < 0 ? 'm_CombAtk' : 'm_combHeal'] += value;
    else this[value < 0 ? 'm_Atk' : 'm_Heal'] += value;
  }
}

/** By kind, and then by general or skill in the order of their ids. */
export type StatisticsMap = Partial<Record<ResultBattleStatisticsType, Record<number, BattleStatisticsInfo>>>;

export interface GeneralStatistics {
  id: number;
  info: BattleStatisticsInfo;
}

const countedTargets: readonly ThingType[] = [ThingType.Boss, ThingType.Player, ThingType.General];
/** Answer of `IsShowTypeByFBType` for battles that show the statistics of both sides. */
export const bothSides = 2;
/** Drained life counts for nobody. */
const uncounted: readonly number[] = [FightHurtType.Blood, FightHurtType.Reblood];

class Side {
  readonly map: StatisticsMap = {};
  private _generals: GeneralStatistics[] | undefined;

  add(kind: ResultBattleStatisticsType, id: number, value: number): void {
    const entries = (this.map[kind] ??= {});
    if (!entries[id]) {
      entries[id] = new BattleStatisticsInfo(id);
      this._generals = undefined;
    }
    entries[id].add(value, kind === DunShuSkill || kind === CombSKill);
  }

  /** Returns the same array until a fighter is added, so that callers can keep it sorted. */
  get generals(): GeneralStatistics[] {
    this._generals ??= Object.values(this.map[GeneralSkill] ?? {}).map((info) => ({ id: info.Id, info }));
    return this._generals;
  }

  highest(isMvp: boolean): number {
    return Math.max(0, ...this.generals.map(({ info }) => (isMvp ? info.GetMvpNum() : info.Atk)));
  }
}

/** Adds up what both sides of a battle deal and heal. The sums stay until the next battle begins. */
export class BattleStatisticsAssist {
  private _self = new Side();
  private _other = new Side();

  constructor(private readonly _fight: Pick<MapModelBase, 'getSkillJoint'>) {}

  /** Which statistics a kind of battle shows: 0 none, 1 the own side's, 2 both sides'. */
  static IsShowTypeByFBType(type: FightType | undefined, isAfterStage = true): number {
    if (!type) return 0;
    if (type === FightType.FBoss && !BattleStatisticsAssist.IsOpenBattleStatisticsByGuanQiaLevel(isAfterStage)) {
      return 0;
    }
    const { datashow1, datashow2 } = GG.Config.InstanceBaseConfig ?? {};
    if (datashow1?.includes(type)) return 1;
    return datashow2?.includes(type) ? bothSides : 0;
  }

  /**
   * Campaign battles show statistics from a certain stage on. `isAfterStage` tells that the player has already moved on
   * to the next stage.
   */
  static IsOpenBattleStatisticsByGuanQiaLevel(isAfterStage = true): boolean {
    const first = GG.Config.InstanceBaseConfig?.guanqiaNum;
    return Boolean(first) && GG.UserFb.guanqiaID >= first! + (isAfterStage ? 1 : 0);
  }

  GetSelfMap(): StatisticsMap {
    return this._self.map;
  }

  GetOtherMap(): StatisticsMap {
    return this._other.map;
  }

  GetSelfDataList(): GeneralStatistics[] {
    return this._self.generals;
  }

  GetOtherDataList(): GeneralStatistics[] {
    return this._other.generals;
  }

  GetSelfMaxNum(isMvp = true): number {
    return this._self.highest(isMvp);
  }

  GetOtherMaxNum(isMvp = true): number {
    return this._other.highest(isMvp);
  }

  InitGeneralParser(thing: ThingInfo): void {
    const id = generalIdOf(thing);
    if (thing.type === ThingType.General && id) this._sideOf(thing).add(GeneralSkill, id, 0);
  }

  InitDunShuParser(skill: ThingSkillInfo): void {
    if (skill.isDunshu && skill.id) this._self.add(DunShuSkill, skill.id, 0);
  }

  InitCombSParser(): void {
    for (const { skill } of this._fight.getSkillJoint()?.values() ?? []) {
      if (skill.id) this._self.add(CombSKill, skill.id, 0);
    }
  }

  /** Hits on mere monsters do not count. */
  CollectData(
    attacker: ThingInfo | undefined,
    targetType: ThingType,
    { damage = 0, type = 0, skill = 0 }: Sproto['sc_scene_entity_damage_request'],
  ): void {
    this.InitCombSParser();
    if (!attacker || uncounted.includes(type) || !countedTargets.includes(targetType)) return;
    const side = this._sideOf(attacker);
    const general = generalIdOf(attacker);
    if (attacker.type === ThingType.General && general) side.add(GeneralSkill, general, damage);
    if (attacker.type !== ThingType.Player) return;
    side.add(Player, ThingType.Player, damage);
    const style = skill ? SkillsConfig.GetSkillStyle(skill) : FightSkillType.None;
    if (style === FightSkillType.Joint) side.add(CombSKill, skill, damage);
    else if (style === FightSkillType.DUNSHU_SKILL) side.add(DunShuSkill, skill, damage);
  }

  Clean(): void {
    this._self = new Side();
    this._other = new Side();
  }

  private _sideOf({ isSelf }: ThingInfo): Side {
    return isSelf ? this._self : this._other;
  }
}

const generalIdOf = ({ source }: ThingInfo): number => source?.cfgid ?? 0;
