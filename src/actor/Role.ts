/*
 * Holds the state of the player's fighter as the server sends it, and computes scores from it.
 * `parser` replaces skills, slots and attributes at once; the forge and gem methods then change
 * single slots in place. The slot number is the index into `equipsData` throughout, and a change
 * for a slot that does not exist is ignored. The other methods read the same slots to find the
 * weakest one or to add up power.
 */
import { EntityRole } from '../battle/records/EntityRole';
import { ItemConfig } from '../config/ItemConfig';
import { MessageDef } from '../core/events/MessageDef';
import { noteChange } from '../core/events/reads';
import { GG } from '../core/registry/GG';
import { ForgeConst } from '../items/constants/ForgeConst';
import { ForgeType } from '../items/constants/ForgeType';
import type { Sproto } from '../net/schema';
import { EquipsData } from '../shared/player/EquipsData';

const { CalcAttrScoreValue: scoreOf } = ItemConfig;
const jobs = ['通用', '职业1', '职业2', '职业3', '职业4'];
const equipment = ['武器', '头盔', '项链', '衣服', '玉佩', '腰带', '护腕', '戒指', '裤子', '鞋子'];
const takenOut = 2;
/** The role's power counts its attributes three times. */
const powerFactor = 3;

/**
 * An empty socket (0) and a gem without a table row both count as level 0.
 */
const gemLevel = (gem: number): number => (gem ? (GG.Config.GemConfig[gem]?.level ?? 0) : 0);

/** The player's fighter: its skills, its equipment slots and its attributes. */
export class Role extends EntityRole {
  static readonly jobNumberToName = jobs;
  static readonly typeNumberToName = equipment;
  static readonly typeNumberToName2 = ['部位1', '部位2', '部位3', '部位4'];
  static readonly getJobNameByJob = (job: number): string => jobs[job] ?? '';
  static readonly getEquipNameByType = (subType: number): string => equipment[subType] ?? '';

  power = 0;
  /** By index of the skill, the normal attack first. The skill model holds the same list. */
  skillLevels: number[] = [];
  skillSortDatas: number[] = [];
  /** By slot. */
  equipsData: EquipsData[] = [];
  private _lv: number | undefined;

  override get lv(): number | undefined {
    return this._lv;
  }
  override set lv(level: number | undefined) {
    this._lv = level;
  }

  parser(record: Sproto['role_data']): void {
    // One array serves both objects, so a level that `RoleSkillData` writes in place shows up here
    // too. Giving only one of them a new array would part them.
    this.skillLevels = GG.RoleSkillData.skillArray = record.skillDatas ?? [];
    noteChange(GG.RoleSkillData);
    this.skillSortDatas = record.skillSortDatas ?? [];
    this.equipsData = (record.equipsData ?? []).map((slot) => {
      const data = new EquipsData();
      data.parser(slot);
      return data;
    });
    this.parserAtt(record.attributeData ?? []);
    GG.DeityEquipModel.InitDeityEquipList(record.equipsRedData ?? []);
    // Comes last, so that listeners find the new skills, slots and attributes.
    GG.MessageCenter.dispatch(MessageDef.ROLE_SKILL_INFO);
  }

  /**
   * The index in `attributeData` is the attribute type. `power` keeps the result of the last call
   * and does not follow later changes; a score of 50 is stored and returned as 150.
   */
  getRolePower(): number {
    this.power = powerFactor * scoreOf(this.attributeData.map((value, type) => ({ type, value })));
    return this.power;
  }

  /**
   * Hands out the slot itself, not a copy, so a caller can change what is worn there.
   */
  getEquipByIndex(slot: number): EquipsData | undefined {
    return this.equipsData[slot];
  }

  getEquipLen(): number {
    return this.equipsData.length;
  }

  GetChoosedLv(slot: number, kind: ForgeType): number | readonly number[] | undefined {
    return this.equipsData[slot]?.GetForgeValue(kind);
  }

  // What the forge changes

  parseForgeChange({ forgeLevel = [] }: Sproto['sc_equip_forge_request'], kind: ForgeType): void {
    GG.MessageCenter.dispatch(MessageDef.FORGE_EFFMID);
    if (kind !== ForgeType.BOOST && kind !== ForgeType.REFINE) return;
    const field = kind === ForgeType.BOOST ? 'strengthen' : 'refine';
    forgeLevel.forEach((level, slot) => {
      const data = this.equipsData[slot];
      if (!data) return;
      // Has to be read before the new level is stored. Going from 5 to 6 tells of the slot; 6 to 6
      // only stores.
      const hasRisen = level > data[field];
      data[field] = level;
      if (hasRisen) GG.MessageCenter.dispatch(MessageDef.FORGE_EFF, slot);
    });
  }

  parseGemChange({ result = 0, sort = 0, type }: Sproto['sc_gem_forge_request']): void {
    const gem = GG.GetItem(result);
    const data = this.equipsData[sort];
    if (!gem || !data) return;
    // Sockets count from 0, gem subtypes from 1: a gem of subtype 3 goes into socket 2, and an
    // empty list becomes [0, 0, gem]. A removal names the gem as well, which is how its socket is
    // found.
    const socket = gem.subType - 1;
    // Fills the sockets before it with 0, for empty.
    while (data.gem.length < socket) data.gem.push(0);
    data.gem[socket] = type === takenOut ? 0 : result;
  }

  parseGemOneKeyChange({ result = [], sort = 0 }: Sproto['sc_gem_onekey_request']): void {
    const data = this.equipsData[sort];
    if (!data) return;
    data.gem.forEach((gem, socket) => {
      // Compares ids, not levels, with the list that is still in place. From [100, 0] to [100,
      // 200] one event goes out.
      if ((gem || 0) < (result[socket] ?? 0)) GG.MessageCenter.dispatch(MessageDef.GEM_EFF, sort);
    });
    data.gem = result;
  }

  // What the forge has reached

  /** The slot to raise next. A slot without any gem comes before all others, the last such slot first. */
  GetMinEquipIndexAndLevel(kind: ForgeType): [slot: number, level: number] {
    // Stays like this when none of the slots exists.
    let lowest: [number, number] = [0, Number.MAX_SAFE_INTEGER];
    for (const slot of ForgeConst.CAN_FORGE_EQUIP) {
      const data = this.equipsData[slot];
      if (!data) continue;
      if (kind === ForgeType.GEM && !data.gem.length) lowest = [slot, 0];
      const levels = kind === ForgeType.GEM ? data.gem.map(gemLevel) : [data.GetForgeValue(kind) as number];
      // Of equal levels the first slot stays: levels 3, 2, 2 give the second slot with level 2.
      for (const level of levels) if (level < lowest[1]) lowest = [slot, level];
    }
    return lowest;
  }

  getAllGemLv(): number {
    const slots = ForgeConst.CAN_FORGE_EQUIP.map((slot) => this.equipsData[slot]?.gem ?? []);
    return slots.flat().reduce((sum, gem) => sum + gemLevel(gem), 0);
  }

  /** Adds up the slots in order, as far as they are forged. */
  getForgeTotalPower(kind: ForgeType): number {
    let power = scoreOf(GG.ForgeModel.GetForgeMasterLevel(kind)?.attrs);
    if (kind === ForgeType.GEM) {
      const gems = this.equipsData.flatMap(({ gem }) => gem.filter(Boolean));
      return gems.reduce((sum, gem) => sum + scoreOf(GG.Config.GemConfig[gem]?.attrs), power);
    }
    for (const [slot, data] of this.equipsData.entries()) {
      const level = data.GetForgeValue(kind) as number;
      const row = level ? GG.ForgeModel.GetForgeConfigByPos(slot, level, kind) : undefined;
      // The first slot without a level or a table row ends the sum: with levels 3, 2, 0, 4 the
      // last slot no longer counts.
      if (!row) break;
      power += scoreOf(row.attr);
    }
    return power;
  }

  getEquiptPower(): number {
    const worn = this.equipsData.map(({ item }) => item.configID).filter(Boolean);
    return worn.reduce((sum, id) => sum + scoreOf(GG.Config.CharacterConfig[id]?.attrs), 0);
  }
}
