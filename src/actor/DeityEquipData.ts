/*
 * Keeps the client's copy of one slot's deity equipment. UpdateInfo overwrites it from a server
 * record: a number that the record omits becomes 0 and an omitted list becomes empty, so neither
 * keeps its old value.
 */
import type { Attribute } from '../core/attr/AttributeData';
import type { Sproto } from '../net/schema';
import { ItemBaseData } from '../shared/items/ItemBaseData';

/**
 * Builds new objects, so the stored lists share no entries with the record.
 */
const plain = (list: Sproto['attribute_data'][] = []): Attribute[] =>
  list.map(({ type = 0, value = 0 }) => ({ type, value }));

/** The deity equipment of one slot. */
export class DeityEquipData {
  readonly item = new ItemBaseData();
  injectLevel = 0;
  injectCount = 0;
  suitLevel = 0;
  refineAttrs: Attribute[] = [];
  /** Result of a refining that the player has not taken yet. */
  refineTempAttrs: Attribute[] = [];
  soulLv = 0;
  soulExp = 0;

  UpdateInfo(record: Sproto['equip_data_red']): void {
    this.item.ParserByEquipData(record.item);
    this.injectLevel = record.injectstage ?? 0;
    this.injectCount = record.injectcount ?? 0;
    this.suitLevel = record.suitlevel ?? 0;
    this.refineAttrs = plain(record.refineAttr);
    this.refineTempAttrs = plain(record.refineStoreAttr);
    this.soulLv = record.binghunlevel ?? 0;
    this.soulExp = record.binghuncount ?? 0;
  }
}
