import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import { ItemConfig } from '../../config/ItemConfig';
import type { ItemConfig as ItemRow } from '../../config/records';
import type { Attribute } from '../../core/attr/AttributeData';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { readAttributes } from '../../shared/growth/attributeSums';
import type { ItemBaseData } from '../../shared/items/ItemBaseData';
import { campOf, raisedAttributes, topQuality } from './treasureRules';

/** How requests name a treasure: by its handle in the bag, or by its place and slot. */
export interface TreasureAddress {
  id: number;
  pos?: number;
}

type Rolled = Omit<Sproto['station_treasure_data'], 'id'>;

/** One treasure of a general, worn or in the bag. */
export class HeroTreasureInfo {
  /** In the bag; a worn one has a negative number instead, which tells its place and slot. */
  handle = 0;
  itemid = 0;
  /** The slot in which it is worn. */
  pos: number | undefined;
  /** Empty until the treasure is identified. */
  attrs: readonly Attribute[] = [];
  skillIds: readonly number[] = [];
  /** Place of its camp among those of its quality, from 1; 0 without a camp. */
  campId = 0;
  /** Of the last recast, until it is saved. */
  tempAttrs: readonly Attribute[] = [];
  tempSkillIds: readonly number[] = [];
  /** How good the attributes are, from 1 to 5. */
  attrQuality = 1;
  tempAttrQuality = 1;

  static wornOn(place: number, slot: number, record?: Sproto['station_treasure_data']): HeroTreasureInfo {
    const info = new HeroTreasureInfo();
    info.handle = -(2 * place + slot + 1);
    info.pos = slot;
    info.parse(record);
    return info;
  }

  static ofBag(item: ItemBaseData): HeroTreasureInfo {
    const info = new HeroTreasureInfo();
    info.parseBagItemData(item);
    return info;
  }

  get id(): number {
    return this.itemid || (this.itemConfig?.id ?? 0);
  }

  get itemConfig(): ItemRow | undefined {
    return this.itemid ? GG.GetItem(this.itemid) : GG.UserBag.getItemDataByHandler(this.handle)?.itemConfig;
  }

  get quality(): number {
    return this.itemConfig?.quality ?? 0;
  }

  /** The generals' camp that it belongs to, or 0. */
  get camp(): number {
    return campOf(GG.Config, this.quality, this.campId)?.probability1 ?? 0;
  }

  get power(): number {
    return ItemConfig.CalcAttrScoreValue(this.attrs);
  }

  /** The place of the formation where it is worn; -1 in the bag. */
  get place(): number {
    return this.pos === undefined ? -1 : (-this.handle - this.pos - 1) / 2;
  }

  get address(): TreasureAddress {
    return this.pos === undefined ? { id: this.handle } : { id: this.place, pos: this.pos };
  }

  isIdentify(): boolean {
    return this.attrs.length > 0;
  }

  isLvFull(): boolean {
    return this.quality >= topQuality;
  }

  /** Its attributes, or what becomes of them with the next quality. */
  getLvAttrs(isNext = false): readonly Attribute[] {
    return isNext ? raisedAttributes(GG.Config, this.quality, this.attrs) : this.attrs;
  }

  getCampSkill(): number[] {
    const camp = campOf(GG.Config, this.quality, this.campId);
    return camp ? [camp.skill] : [];
  }

  /** Rich text; nothing without a camp. */
  getBwCampDesc(): string {
    if (!this.campId) return '';
    const [skill] = this.getCampSkill();
    return (skill && SkillsConfig.GetOtherSkillDec(skill)) || '无配置';
  }

  parse(record: Sproto['station_treasure_data'] | undefined): void {
    if (!record) return;
    this.itemid = record.id ?? 0;
    this._read(record);
  }

  parseBagItemData({ handle, configID, otherdatas }: ItemBaseData): void {
    this.handle = handle;
    this.itemid = configID;
    if (otherdatas?.type02) this._read(otherdatas.type02);
  }

  private _read(rolled: Rolled): void {
    this.attrs = readAttributes(rolled.attrs);
    this.skillIds = rolled.skillIds ?? [];
    this.campId = rolled.campId ?? 0;
    this.tempAttrs = readAttributes(rolled.tempAttrs);
    this.tempSkillIds = rolled.tempSkillIds ?? [];
    this.attrQuality = rolled.attrQuality ?? 0;
    this.tempAttrQuality = rolled.tempAttrQuality ?? 0;
  }
}
