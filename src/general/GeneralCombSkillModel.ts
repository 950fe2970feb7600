/*
 * Keeps the joint skills of the player: which are awake, which stand in the battle slots, and what
 * the tables say about them. Init indexes the combination table once, so that a general or a skill
 * at some level leads to its combination. Server pushes then replace the awake skills and the
 * slots as whole lists and announce the change. Requests leave both maps alone and rely on those
 * pushes. When an update of the skills arrives, its first skill is offered to the first open,
 * empty slot.
 */
import { rowsOf } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import type { GeneralModel } from './GeneralModel';
import type { CombinationLevelRow, PetCombinationRow } from './tables';

type Skill = Sproto['pet_combine_skill'];
type Slot = Sproto['pet_combine_skill_out'];

/** What a skill gains from a star of its generals on. */
export interface StarEffect {
  /**
   * The base skill of the combination, not the skill of a higher level.
   */
  skillId: number;
  lv: number;
  icon: string;
  name: string;
  /** Rich text. */
  desc: string;
}

/**
 * Stands in where the table gives 0 as the star of an effect.
 */
const usualStar = 5;

/** Skills of generals that fight together. */
export class GeneralCombSkillModel extends BaseSystem {
  /** By kind of general, and by skill at whatever level: the combination. */
  protected readonly mGeneralId2CfgIdMap = new Map<number, number>();
  protected readonly mUpSkillId2CfgIdMap = new Map<number, number>();
  /** By skill. */
  protected readonly mTuBiaoMap = new Map<number, readonly StarEffect[]>();
  /** Those that are awake, by rising id, whichever the server names first. */
  protected readonly mActListMap = new Map<number, Skill>();
  /** The slots for battles, by their numbers from 1. */
  protected readonly mOutbountListMap = new Map<number, Slot>();

  /**
   * The model is needed later for its handbook, which knows the kinds of general the player once
   * had.
   */
  constructor(protected readonly mModel: GeneralModel) {
    super(mModel);
    this.regNetMsg(S2cProtocol.sc_pet_init_combine_skill, ({ combineList, outbound }) => {
      this._setSkills(combineList);
      this._setSlots(outbound);
    });
    // The first skill is taken as the server sent it, since _setSkills sorts a copy. It must be
    // stored before a slot is sought, so that listeners already know the skill.
    this.regNetMsg(S2cProtocol.sc_pet_combine_skill_upate, ({ combineList }) => {
      this._setSkills(combineList);
      this._fillSlot(combineList?.[0]?.id);
    });
    this.regNetMsg(S2cProtocol.sc_pet_outbound_combine_skill, ({ outbound }) => this._setSlots(outbound));
  }

  protected override Init(): void {
    for (const row of rowsOf(GG.Config.PetCombinationConfig)) {
      // Number matters here: a Map would not find a textual key by a numeric id. If two rows name
      // the same kind, the later row wins.
      for (const kind of row.Combination) this.mGeneralId2CfgIdMap.set(Number(kind), row.id);
      const skillId = row.skill?.[0];
      // A combination without a skill still has its generals indexed, but gets no entries by
      // skill.
      if (!skillId) continue;
      const levels = this.GetCombSkillUpgradeCfg(skillId) ?? [];
      // The base skill is added by hand, so it is found even when it has no rows of levels. With
      // base 100 and levels naming 101 and 102, all three ids lead to this row.
      for (const id of [skillId, ...levels.flatMap(({ skills = [] }) => skills)])
        this.mUpSkillId2CfgIdMap.set(id, row.id);
      this.mTuBiaoMap.set(skillId, starEffects(skillId, row));
    }
  }

  // Requests

  SendAwake(skillId: number): void {
    this.Rpc(C2sProtocol.cs_pet_combine_skill_up_level, { id: skillId });
  }

  SendOutbound(skillId: number, pos: number): void {
    // The reply raises an event and changes no slot; the slots themselves come with the outbound
    // push.
    this.Rpc(C2sProtocol.cs_pet_combine_skill_outbound, { id: skillId, pos }, (reply) => {
      if (reply?.ret) GG.MessageCenter.dispatch(MessageDef.GENERAL_COMBSKILL_OUTBOUNDLIST_UPDATE);
    });
  }

  // What the player has

  /** The first slot that is open and empty, or -1. */
  CheckIsNeedAutoOutbound(): number {
    const { unlocklv = [] } = GG.Config.petbaseConfig ?? {};
    // The map keeps the order in which the server named the slots, so they are sorted to make the
    // lowest number win.
    const slots = [...this.mOutbountListMap.values()].sort((one, other) => (one.pos ?? 0) - (other.pos ?? 0));
    // Slots count from 1 and the levels from 0: slot 3 is judged by unlocklv[2]. A slot without a
    // level in the table counts as locked, because Infinity exceeds any level.
    const empty = slots.find(({ pos = 0, id }) => !id && (unlocklv[pos - 1] ?? Infinity) <= GG.actorModel.level);
    return empty?.pos ?? -1;
  }

  /** Whether it still sleeps, and the player once had all its generals. */
  CheckIsCanAwake(skillId: number): boolean {
    const kinds = this.GetCombConfig(skillId)?.Combination;
    if (!kinds || this.CheckIsAwakeById(skillId)) return false;
    // Asks for the kinds in the handbook, so a general who has since been dismissed still counts.
    return kinds.every((kind) => this.mModel.generalHandbookModel.CheckIsActByGeneralId(Number(kind)));
  }

  CheckIsAwakeById(skillId: number): boolean {
    // A skill in a slot counts as awake even if the list of awake skills lacks it.
    return this.mActListMap.has(skillId) || this.CheckIsOutboundById(skillId);
  }

  CheckIsOutboundById(skillId: number): boolean {
    return this._slotOf(skillId) !== undefined;
  }

  /** Whether the first slot is in use. */
  CheckHasOutbound(): boolean {
    return Boolean(this.mOutbountListMap.get(1)?.id);
  }

  /** A skill to try out, for players who have its general but no joint skill yet. */
  GetTempCombSkillId(): number | undefined {
    const { hejiWujiang, hejiSkill } = GG.Config.petbaseConfig ?? {};
    const isOffered = hejiWujiang && this.mModel.generalHandbookModel.CheckIsActByGeneralId(hejiWujiang);
    // The offer ends as soon as the first slot is filled, whatever the other slots hold.
    return isOffered && !this.CheckHasOutbound() ? hejiSkill : undefined;
  }

  GetDataById(skillId: number): Skill | undefined {
    return this.GetActDataById(skillId) ?? this._slotOf(skillId);
  }

  GetActDataById(skillId: number): Skill | undefined {
    return this.mActListMap.get(skillId);
  }

  GetActListMap(): ReadonlyMap<number, Skill> {
    // This is the live map, cleared and refilled by the next push. Copy it to keep a state.
    return this.mActListMap;
  }

  GetOutbountListByPos(pos: number): Slot | undefined {
    return this.mOutbountListMap.get(pos);
  }

  GetOuntBountList(): ReadonlyMap<number, Slot> {
    return this.mOutbountListMap;
  }

  // What the tables say

  /** The combination that a kind of general belongs to, 0 for none. */
  GetGeneralId2CfgId(generalId: number): number {
    return this.mGeneralId2CfgIdMap.get(generalId) ?? 0;
  }

  /** Whose skill it is, at whatever level. */
  GetCombConfig(skillId: number): PetCombinationRow | undefined {
    // An unknown skill falls back to key 0, which gives undefined unless the table has such a row.
    return GG.Config.PetCombinationConfig?.[this.mUpSkillId2CfgIdMap.get(skillId) ?? 0];
  }

  GetAwakeAttrBySkillId(skillId: number): readonly Attribute[] {
    return this.GetCombConfig(skillId)?.attr ?? [];
  }

  GetFirstGeneralId(skillId: number): number {
    return this.GetCombConfig(skillId)?.Combination[0] ?? 0;
  }

  GetTuBiaoDatas(skillId: number): readonly StarEffect[] {
    return this.mTuBiaoMap.get(skillId) ?? [];
  }

  GetCombSkillUpgradeCfg(skillId: number): readonly CombinationLevelRow[] | undefined {
    return GG.Config.PetCombinationUpgradeConfig?.[skillId];
  }

  GetCombSkillMaxLevel(skillId: number): number {
    // Takes the level of the last row, so the rows must be in rising order. Without rows the
    // result is 0.
    return this.GetCombSkillUpgradeCfg(skillId)?.at(-1)?.level ?? 0;
  }

  private _slotOf(skillId: number): Slot | undefined {
    // An empty slot reads as id 0, so pass a real skill id.
    return [...this.mOutbountListMap.values()].find(({ id = 0 }) => id === skillId);
  }

  /** Puts a new skill into a free slot. */
  private _fillSlot(skillId: number | undefined): void {
    const slot = this.CheckIsNeedAutoOutbound();
    // An update without skills gives no id, and -1 means that no slot is free; in both cases
    // nothing is sent.
    if (skillId && slot > 0) this.SendOutbound(skillId, slot);
  }

  private _setSkills(skills: readonly Skill[] | undefined): void {
    this.mActListMap.clear();
    // A Map iterates in order of insertion, so sorting first gives the rising ids. The copy leaves
    // the message untouched.
    const sorted = [...(skills ?? [])].sort((one, other) => (one.id ?? 0) - (other.id ?? 0));
    for (const skill of sorted) this.mActListMap.set(skill.id ?? 0, skill);
    // A missing list still empties the map, but raises no event.
    if (skills) GG.MessageCenter.dispatch(MessageDef.GENERAL_COMBSKILL_LIST_UPDATE);
  }

  private _setSlots(slots: readonly Slot[] | undefined): void {
    this.mOutbountListMap.clear();
    for (const slot of slots ?? []) this.mOutbountListMap.set(slot.pos ?? 0, slot);
    // Slots share the event of the skills. On the first push it is therefore raised twice, and the
    // first time the slots are still the old ones.
    if (slots) GG.MessageCenter.dispatch(MessageDef.GENERAL_COMBSKILL_LIST_UPDATE);
  }
}

function starEffects(skillId: number, row: PetCombinationRow): StarEffect[] {
  // The table's arrays run in parallel by index. With effectOpen [0, 7] the first effect gets star
  // 5 and the second 7; a missing icon, name or text becomes an empty string.
  return (row.effectOpen ?? []).map((star, index) => ({
    skillId,
    lv: star || usualStar,
    icon: row.effectIcon?.[index] ?? '',
    name: row.effecName?.[index] ?? '',
    desc: row.effecDesc?.[index] ?? '',
  }));
}
