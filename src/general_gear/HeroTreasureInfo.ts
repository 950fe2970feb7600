import { ItemConfig } from '../config/ItemConfig';
import type { Attribute } from '../core/attr/AttributeData';
import { GG } from '../core/registry/GG';
import type { ItemBaseData } from '../items/ItemBaseData';

/** One treasure of a general, worn or in the bag. */
export class HeroTreasureInfo {
  handle = 0;
  itemid = 0;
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

  parseBagItemData(item: ItemBaseData): void {
    this.handle = item.handle;
    this.itemid = item.configID;
    const rolled = item.otherdatas?.type02;
    if (!rolled) return;
    this.attrs = (rolled.attrs ?? []).map(({ type = 0, value = 0 }) => ({ type, value }));
    this.campId = rolled.campId ?? 0;
  }
}
