import type { ItemData } from '../shared/items/ItemData';
import type { BagType } from './constants/BagType';
import type { ItemType } from './constants/itemKinds';

/**
 * One store of the bag. Results of searches are cached until it changes, and shared by all callers: copy a list before
 * you sort or change it.
 */
export class UserBagData {
  /** By handle, in the order in which they came. */
  private readonly _items = new Map<number, ItemData>();
  /** By item. */
  private readonly _counts = new Map<number, number>();
  private _list: ItemData[] | undefined;
  private readonly _kinds = new Map<ItemType, ItemData[]>();
  private readonly _found = new Map<string, ItemData[]>();

  constructor(readonly mType: BagType) {}

  Clear(): void {
    this._items.clear();
    this._counts.clear();
    this._kinds.clear();
    this._changed();
  }

  /** Takes the place of what had the same handle. */
  Add(item: ItemData): void {
    this._remove(item.handle);
    this._items.set(item.handle, item);
    this._count(item, item.count);
    this._changed(item);
  }

  Delete(handle: number): ItemData | undefined {
    const item = this._remove(handle);
    if (item) this._changed(item);
    return item;
  }

  /** Answers by how much the count has changed. */
  Update(handle: number, count: number): number | undefined {
    const item = this._items.get(handle);
    if (!item) return undefined;
    const change = count - item.count;
    item.count = count;
    this._count(item, change);
    this._changed(item);
    return change;
  }

  GetByHandle(handle: number): ItemData | undefined {
    return this._items.get(handle);
  }

  GetById(itemId: number): ItemData | undefined {
    return this.GetItemList().find(({ configID }) => configID === itemId);
  }

  /** At most so many; 0 for all. */
  GetByIds(itemId: number, max = 0): ItemData[] {
    const items = this.GetItemList().filter(({ configID }) => configID === itemId);
    return max > 0 ? items.slice(0, max) : items;
  }

  GetItems(): ReadonlyMap<number, ItemData> {
    return this._items;
  }

  /** By rising handle. */
  GetItemList(): ItemData[] {
    this._list ??= [...this._items.values()].sort((one, other) => one.handle - other.handle);
    return this._list;
  }

  GetItemListConcat(): ItemData[] {
    return [...this.GetItemList()];
  }

  GetItemListByItemType(kind: ItemType): ItemData[] {
    let items = this._kinds.get(kind);
    if (!items) {
      items = this.GetItemList().filter(({ itemConfig }) => itemConfig.type === kind);
      this._kinds.set(kind, items);
    }
    return items;
  }

  GetItemListByItemTypeConcat(kind: ItemType): ItemData[] {
    return [...this.GetItemListByItemType(kind)];
  }

  /** In the order in which they came. */
  GetSubList(kind: ItemType, subType: number): ItemData[] {
    return [...this._items.values()].filter(({ itemConfig: row }) => row.type === kind && row.subType === subType);
  }

  GetLength(): number {
    return this._items.size;
  }

  GetItemCount(itemId: number): number {
    return this._counts.get(itemId) ?? 0;
  }

  GetType(): BagType {
    return this.mType;
  }

  /** Searches once, until the store changes. */
  remember(name: string, search: () => ItemData[]): ItemData[] {
    let found = this._found.get(name);
    if (!found) {
      found = search();
      this._found.set(name, found);
    }
    return found;
  }

  private _remove(handle: number): ItemData | undefined {
    const item = this._items.get(handle);
    if (!item) return undefined;
    this._items.delete(handle);
    this._count(item, -item.count);
    this._kinds.delete(item.itemConfig.type);
    return item;
  }

  private _count({ configID }: ItemData, change: number): void {
    this._counts.set(configID, this.GetItemCount(configID) + change);
  }

  private _changed(item?: ItemData): void {
    this._list = undefined;
    this._found.clear();
    if (item) this._kinds.delete(item.itemConfig.type);
  }
}
