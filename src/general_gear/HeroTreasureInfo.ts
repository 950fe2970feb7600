import { ItemConfig } from '../config/ItemConfig';
import type { Attribute } from '../core/attr/AttributeData';
import { GG } from '../core/registry/GG';
import { readAttributes } from '../general_growth/shared/attributeSums';
import type { ItemBaseData } from '../items/ItemBaseData';
import type { Sproto } from '../net/schema';

/** One treasure of a general, worn or in the bag. */
export class HeroTreasureInfo {
  /** In the bag; a worn one has a negative number instead, which tells its place and slot. */
  handle = 0;
  itemid = 0;
  /** The slot in which it is worn. */
  pos: number | undefined;
  /** Empty until the treasure is identified. */
  attrs: Attribute[] = [];
  /** Place of its camp among those of its quality, from 1; 0 without a camp. */
  campId = 0;

  get id(): number {
    return this.itemid;
  }

  /** The generals' camp that it belongs to, or 0. */
  get camp(): number {
    return HeroTreasureInfo.campOf(this.quality, this.campId);
  }

  static campOf(quality: number, campId: number): number {
    return GG.Config.baowuZYSkillConfig?.[quality]?.[campId - 1]?.probability1 ?? 0;
  }

  get quality(): number {
    return GG.GetItem(this.itemid)?.quality ?? 0;
  }

  get power(): number {
    return ItemConfig.CalcAttrScoreValue(this.attrs);
  }

  static wornOn(place: number, slot: number, record: Sproto['station_treasure_data']): HeroTreasureInfo {
    const info = new HeroTreasureInfo();
    info.handle = -(2 * place + slot + 1);
    info.pos = slot;
    info.parse(record);
    return info;
  }

  parse({ id = 0, attrs, campId = 0 }: Sproto['station_treasure_data']): void {
    this.itemid = id;
    this.attrs = readAttributes(attrs);
    this.campId = campId;
  }

  parseBagItemData(item: ItemBaseData): void {
    this.handle = item.handle;
    this.itemid = item.configID;
    const rolled = item.otherdatas?.type02;
    if (!rolled) return;
    this.attrs = readAttributes(rolled.attrs);
    this.campId = rolled.campId ?? 0;
  }
}
