import { ItemConfig } from '../config/ItemConfig';
import { rowsOf, type Table } from '../config/tables';
import { type Attribute, AttributeData } from '../core/attr/AttributeData';
import type { PlainEvent } from '../core/events/EventArgs';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { ItemType } from '../items/constants/itemKinds';
import { C2sProtocol } from '../net/ids/c2s';
import type { Sproto } from '../net/schema';
import { ItemData } from '../shared/items/ItemData';

type Push = Sproto['sc_template_init_data_request'];

/** What a growth line's own tables hold. */
export interface LineBaseRow {
  /** Its keys are the levels that open skills. */
  openskilllv: Readonly<Record<string, unknown>>;
  skilllist?: readonly number[];
  /** Pictures of empty equipment slots. */
  equip?: readonly string[];
  /** The pill that raises attributes, and what one of them gives. */
  attreitemid: number;
  attredata: readonly Attribute[];
  /** Skin by level. */
  pictureid?: readonly number[];
}
export interface LineSkinRow {
  attrpower: readonly Attribute[];
  /** Appearance. */
  pid?: number;
  /** Place in lists. */
  skinid?: number;
  itemid?: { id: number };
}
type SkillLevels = readonly { attrpower: readonly Attribute[]; cost?: { id: number } }[];
type LevelRow = { attrpower: readonly Attribute[] };

const { AttrAddTo } = AttributeData;
const { CalcAttrScoreValue: scoreOf } = ItemConfig;
/** Ids of real skins begin here; lower ones are the looks that come with levels. */
const firstDress = 1000;
const pillsUntilDay = 8;

const zero: readonly Attribute[] = [1, 2, 3].map((type) => ({ type, value: 0 }));

/** Sums by type, by rising type. */
function sumOf(lists: readonly (readonly Attribute[])[]): Attribute[] {
  const sums: Record<number, number> = {};
  for (const list of lists) AttrAddTo(sums, list);
  return Object.entries(sums).map(([type, value]) => ({ type: Number(type), value }));
}

/**
 * One of the character's growth systems that follow the same plan: a level with steps inside it, skills that open with
 * the level, four pieces of equipment, attribute pills, and dresses of which one is worn. A line derives from this,
 * names its tables and events, and is found by the server's pushes once it is constructed.
 */
export class UserTemplate extends BaseSystem {
  static readonly EQUIP_COUNT = 4;
  static readonly TYPE_RIDE = 1;
  static readonly TYPE_WING = 2;
  static readonly TYPE_TIANX = 3;
  static readonly TYPE_SHENGB = 4;
  static readonly TYPE_PET_SHOUH = 5;
  static readonly TYPE_PET_TONGL = 6;
  static readonly TYPE_XIANLV_XW = 7;
  static readonly TYPE_XIANLV_FZ = 8;
  static readonly TYPE_HAVING_HAVING = 9;
  static readonly TYPE_HAVING_LINGQ = 10;
  static readonly TYPE_HAVING_HUAN = 11;
  static readonly TYPE_LINGTONG = 12;
  static readonly TYPE_DRESS_FATION = 100;
  static readonly TYPE_TITLE = 101;
  /** The kind of item that belongs to a line. */
  static readonly TEMPTYPE_TO_ITEMTYPE: Readonly<Record<number, ItemType>> = {
    [UserTemplate.TYPE_RIDE]: ItemType.RIDE,
    [UserTemplate.TYPE_WING]: ItemType.WING,
    [UserTemplate.TYPE_TIANX]: ItemType.SACRIFICE,
    [UserTemplate.TYPE_PET_SHOUH]: ItemType.ATT_ITEM,
    [UserTemplate.TYPE_PET_TONGL]: ItemType.PET_TL,
    [UserTemplate.TYPE_XIANLV_XW]: ItemType.XIAN_XW,
    [UserTemplate.TYPE_XIANLV_FZ]: ItemType.FIGHT,
    [UserTemplate.TYPE_HAVING_LINGQ]: ItemType.LINGQI,
    [UserTemplate.TYPE_HAVING_HUAN]: ItemType.HUA,
  };

  static GetTemplateTypeByItemType(itemType: ItemType): number | undefined {
    const found = Object.entries(UserTemplate.TEMPTYPE_TO_ITEMTYPE).find(([, type]) => type === itemType);
    return found && Number(found[0]);
  }

  /** The appearance in a row of a skin table. */
  static GetAppaId(table: Table<LineSkinRow> | undefined, id: number): number {
    return table?.[id]?.pid ?? 0;
  }

  // What a line names: its tables, and the events that tell of its state.

  protected readonly BaseConfig: LineBaseRow | undefined;
  protected readonly SkillConfig: Table<SkillLevels> | undefined;
  protected readonly SkinConfig: Table<LineSkinRow> | undefined;
  /** By level: what each step inside the level adds. */
  protected readonly AttrsConfig: Table<LevelRow> | undefined;
  /** By level: what it gives at its beginning. */
  protected readonly ProgressConfig: Table<LevelRow> | undefined;
  protected readonly mMsgDefInit: PlainEvent = MessageDef.NONE;
  protected readonly mMsgDefUpdate: PlainEvent = MessageDef.NONE;
  protected readonly mMsgDefUpdateExp?: MessageDef.ROLE_RIDE_UPDATE_EXP;
  protected readonly mMsgDefUpdateDrug: PlainEvent = MessageDef.NONE;
  protected readonly mMsgDefUpdateEquip: PlainEvent = MessageDef.NONE;

  mLevel = 0;
  /** Steps inside the level. */
  mUpNum = 0;
  /** Pills taken. */
  mDrugNum = 0;
  mReward = 0;
  /** Levels by place in the line's list of skills; 0 is not learnt. */
  mSkills: number[] = [];
  mEquip: ItemData[] = [];
  mEquipIcon: string[] = [];
  /** The worn dress, and all that the player has. */
  mDressId = 0;
  mDressList: readonly number[] = [];
  mMaxLevel = 10;
  mRideSkills: readonly number[] = [];
  /** The levels that open skills, rising. */
  LOCK_SKILLS: number[] = [];
  private _dresses: ReadonlySet<number> | undefined;

  constructor(readonly mTemplateType: number) {
    super(GG.SubRoles);
    GG.SubRoles.mTemplate.set(mTemplateType, this);
  }

  GetTemplateType(): number {
    return this.mTemplateType;
  }

  /** Hook: the first data are there. */
  protected OnActive(): void {}

  protected override Init(): void {
    const { BaseConfig: base, SkillConfig, SkinConfig } = this;
    this.LOCK_SKILLS = Object.keys(base?.openskilllv ?? {})
      .map(Number)
      .sort((a, b) => a - b);
    this.mRideSkills = base?.skilllist ?? [];
    this.mSkills = this.mRideSkills.map(() => 0);
    const slots = Array.from({ length: UserTemplate.EQUIP_COUNT }, (_, slot) => slot);
    this.mEquip = slots.map(() => new ItemData());
    this.mEquipIcon = slots.map((slot) => base?.equip?.[slot] ?? '');
    this.mMaxLevel = rowsOf(this.AttrsConfig).length;
    const tellOf = (item: number | undefined, event: PlainEvent) => item && GG.UserBag.AddListenerItem(item, event);
    for (const skill of this.mRideSkills) tellOf(SkillConfig?.[skill]?.[1]?.cost?.id, this.GetItemSkillUpdateMsg());
    for (const { itemid } of rowsOf(SkinConfig)) tellOf(itemid?.id, this.GetItemSkinUpdateMsg());
    tellOf(base?.attreitemid, this.GetItemAttrItemUpdateMsg());
  }

  // Each line has its own copy of these events.

  GetRankUpdateMsg = (): PlainEvent => this._eventOf(MessageDef.USER_TEMPLATE_RANK_UP_);
  GetRankRewardUpdateMsg = (): PlainEvent => this._eventOf(MessageDef.USER_TEMPLATE_RANK_REWARD_UPDATE_);
  GetItemEquipUpdateMsg = (): PlainEvent => this._eventOf(MessageDef.USER_TEMPLATE_EQUIP_UPDATE_);
  GetItemSkillUpdateMsg = (): PlainEvent => this._eventOf(MessageDef.USER_TEMPLATE_SKILL_UPDATE_);
  GetItemSkinUpdateMsg = (): PlainEvent => this._eventOf(MessageDef.USER_TEMPLATE_SKIN_UPDATE_);
  GetItemAttrItemUpdateMsg = (): PlainEvent => this._eventOf(MessageDef.USER_TEMPLATE_ATTR_ITEM_UPDATE_);
  GetItemRankItemUpdateMsg = (): PlainEvent => this._eventOf(MessageDef.USER_TEMPLATE_RANK_UPDATE_);
  GetItemEquipRpUpdateMsg = (): PlainEvent => this._eventOf(MessageDef.RP_USER_TEMPLATE_EQUIP_UPDATE_);
  GetItemRpUpdateMsg = (): PlainEvent => this._eventOf(MessageDef.RP_USER_TEMPLATE_UPDATE_);

  /** Numbers above all events of `MessageDef`. */
  private _eventOf(event: PlainEvent): PlainEvent {
    return this.mTemplateType * MessageDef.MAX + event;
  }

  // State

  _DoInitData(push: Push): void {
    this.mLevel = push.lv ?? 0;
    this.mUpNum = push.upNum ?? 0;
    this.mDressId = push.useClothes ?? 0;
    this._takeDresses(push.clothesList);
    this.mSkills = push.skillList ?? [];
    this.mDrugNum = push.drugNum ?? 0;
    this.mReward = push.reward ?? 0;
    this.UpdateDress();
    this._takeEquipment(push.equipList);
    GG.MessageCenter.dispatch(this.mMsgDefInit);
    GG.MessageCenter.dispatch(this.mMsgDefUpdate);
    this.OnActive();
  }

  /** An update holds only what has changed. */
  _DoUpdateData(push: Push): void {
    const tell = (event: PlainEvent) => GG.MessageCenter.dispatch(event);
    if (push.reward !== undefined) {
      this.mReward = push.reward;
      tell(this.GetRankRewardUpdateMsg());
      tell(MessageDef.USER_TEMPLATE_RANK_REWARD_UPDATE_ALL___);
    }
    if (push.lv) {
      this.mLevel = push.lv;
      tell(this.GetRankUpdateMsg());
      this._tellStep(true);
    }
    if (push.upNum !== undefined) {
      this.mUpNum = push.upNum;
      this._tellStep(false);
    }
    if (push.drugNum) {
      this.mDrugNum = push.drugNum;
      tell(this.mMsgDefUpdateDrug);
    }
    if (push.clothesList) this._takeDresses(push.clothesList);
    if (push.useClothes) {
      this.mDressId = push.useClothes;
      this.UpdateDress();
    }
    if (push.skillList) this.mSkills = push.skillList;
    if (this._takeEquipment(push.equipList)) tell(this.mMsgDefUpdateEquip);
    tell(this.mMsgDefUpdate);
  }

  private _tellStep(isLevel: boolean): void {
    if (this.mMsgDefUpdateExp) GG.MessageCenter.dispatch(this.mMsgDefUpdateExp, isLevel);
  }

  /** Copies the worn dress to the player's fighter. */
  UpdateDress(): void {
    GG.SubRoles.GetRoleData()?.UpdateTemplateData(this.mTemplateType, this.mDressId, this.mDressList);
  }

  private _takeDresses(list: readonly number[] = []): void {
    this.mDressList = list;
    this._dresses = undefined;
  }

  private _takeEquipment(list: readonly Sproto['equip_item_data'][] = []): boolean {
    const filled = list.map((entry, slot) => {
      if (entry.id) this.mEquip[slot]?.ParserByEquipData(entry);
      return Boolean(entry.id);
    });
    return filled.includes(true);
  }

  // Requests

  SendBoost(autoBuy: boolean): void {
    this.Rpc(C2sProtocol.cs_template_up_level, { autoBuy, templateType: this.mTemplateType });
  }
  SendUpSkill(position: number): void {
    this.Rpc(C2sProtocol.cs_template_up_skill, { skillNo: position + 1, templateType: this.mTemplateType });
  }
  SendDress(clothesNo: number): void {
    this.Rpc(C2sProtocol.cs_template_clothes, { clothesNo, templateType: this.mTemplateType });
  }
  SendEquip(itemNo: number): void {
    this.Rpc(C2sProtocol.cs_template_equip, { itemNo, templateType: this.mTemplateType });
  }
  SendGetReward(no: number): void {
    this.Rpc(C2sProtocol.cs_template_reward, { templateType: this.mTemplateType, no });
  }
  SendActiveDress(clothesNo: number): void {
    this.Rpc(C2sProtocol.cs_template_buy_clothes, { templateType: this.mTemplateType, clothesNo });
  }
  SendDrug(drugNum: number): void {
    this.Rpc(C2sProtocol.cs_template_drug, { drugNum, templateType: this.mTemplateType });
  }
  /** A pill that raises the level at once. */
  SendShootUpDrug(drugId: number): void {
    this.Rpc(C2sProtocol.cs_template_up_stage, { drugId });
  }

  // Skills and dresses

  GetOpenLevel(skill: number): number | undefined {
    return this.LOCK_SKILLS[skill];
  }
  IsOpen(skill: number): boolean {
    return this.mLevel > (this.GetOpenLevel(skill) ?? Number.POSITIVE_INFINITY);
  }
  IsShowShootUpDrugID(): boolean {
    return (GameServer.serverOpenDay ?? 0) <= pillsUntilDay;
  }
  /** The player's dresses, rising, without the looks of the levels. */
  GetDressDict(): ReadonlySet<number> {
    this._dresses ??= new Set(this.mDressList.filter((id) => id >= firstDress).sort((a, b) => a - b));
    return this._dresses;
  }
  HasDress(id: number): boolean {
    return this.GetDressDict().has(id);
  }
  GetActiveDressCount(): number {
    return this.GetDressDict().size;
  }
  GetSkinConfig(): LineSkinRow[] {
    const rows = Object.entries(this.SkinConfig ?? {}).flatMap(([id, row]) =>
      row && Number(id) >= firstDress ? row : [],
    );
    return rows.sort((a, b) => (a.skinid ?? 0) - (b.skinid ?? 0));
  }
  GetLevelSkin(level: number): number {
    const { pictureid } = this.BaseConfig ?? {};
    return UserTemplate.GetAppaId(this.SkinConfig, pictureid ? (pictureid[level - 1] ?? 0) : 1);
  }
  /** The appearance of what is worn. */
  GetAppaId(): number {
    if (!this.SkinConfig) console.log('not GetAppaId skinconfig => ', this.mTemplateType);
    return UserTemplate.GetAppaId(this.SkinConfig, this.mDressId);
  }

  // Attributes

  GetAttrByLv(level: number): Attribute[] {
    const start = this.ProgressConfig?.[level]?.attrpower;
    const steps = this.AttrsConfig?.[this.mLevel]?.attrpower;
    if (!start || !steps) return [];
    return start.flatMap(({ type, value }) => {
      const step = steps.find((other) => other.type === type);
      return step ? [{ type, value: value + step.value * this.mUpNum }] : [];
    });
  }
  GetCurAttr(): Attribute[] {
    return this.GetAttrByLv(this.mLevel);
  }
  GetCurEquipAttr(): readonly Attribute[] {
    const worn = this.mEquip.filter(({ configID }) => configID);
    if (!worn.length) return zero;
    return sumOf(worn.flatMap((item) => [GG.Config.CharacterConfig[item.configID]?.attrs ?? [], item.att]));
  }
  GetCurDressAttr(): Attribute[] {
    const lists = [...this.GetDressDict()].map((id) => this.SkinConfig?.[id]?.attrpower ?? []);
    if (lists.length) return sumOf(lists);
    return (this.SkinConfig?.[firstDress]?.attrpower ?? []).map(({ type }) => ({ type, value: 0 }));
  }
  GetCurSkillAttr(): readonly Attribute[] {
    const { skilllist } = this.BaseConfig ?? {};
    if (!skilllist) return [];
    const lists = skilllist.flatMap((skill, place) => {
      const level = this.mSkills[place];
      return level && this.SkillConfig?.[skill] ? [this.SkillConfig[skill]![level - 1]?.attrpower ?? []] : [];
    });
    return lists.length ? sumOf(lists) : zero;
  }
  GetCurDrugAttr(): Attribute[] {
    return (this.BaseConfig?.attredata ?? []).map(({ type, value }) => ({ type, value: value * this.mDrugNum }));
  }

  // Power

  GetPower(): number {
    return scoreOf(this.GetCurAttr()) + scoreOf(this.GetCurEquipAttr());
  }
  GetDescPower(): number {
    const others = [this.GetCurDressAttr(), this.GetCurDrugAttr(), this.GetCurSkillAttr()];
    return others.reduce((sum, list) => sum + scoreOf(list), this.GetPower());
  }
  GetNextAddPower(): number {
    return scoreOf(this.GetAttrByLv(this.mLevel + 1)) - scoreOf(this.GetCurAttr());
  }
  GetDressPower(): number {
    return [...this.GetDressDict()].reduce((sum, id) => sum + scoreOf(this.SkinConfig?.[id]?.attrpower), 0);
  }
}
