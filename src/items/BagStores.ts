import { EnumUtil } from '../core/collections/EnumUtil';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import type { ItemData } from '../shared/items/ItemData';
import { UserVip } from '../shared/player/UserVip';
import { BagType } from './constants/BagType';
import type { ItemType } from './constants/itemKinds';
import { storeOf } from './constants/stores';
import { UserBagData } from './UserBagData';
import { useTerms } from './useArg';

/** What the player holds, in one store for each kind of thing, and what others ask about it. */
export abstract class BagStores extends BaseSystem {
  /** Cells without those that VIP levels add. */
  bagNum = 0;
  /** By `BagType`. */
  readonly bagModel: readonly UserBagData[] = EnumUtil.enumToValueList(BagType).map((type) => new UserBagData(type));

  // The stores

  getSource(store: BagType): UserBagData {
    return this.bagModel[store]!;
  }

  getSourceByItemType(kind: ItemType): UserBagData {
    return this.getSource(storeOf(kind));
  }

  getSourceByID(itemId: number): UserBagData {
    const row = GG.GetItem(itemId);
    if (row) return this.getSourceByItemType(row.type);
    console.log(`ItemConfig table not find id=${itemId}`);
    return this.getSource(BagType.OTHTER);
  }

  // How many

  /** How many of an item the player has. */
  GetCount(itemId: number): number {
    return this.getSourceByID(itemId).GetItemCount(itemId);
  }

  getItemNumByType(store: BagType, itemId: number): number {
    return this.getSource(store).GetItemCount(itemId);
  }

  getBagItemNum(store = BagType.OTHTER): number {
    return this.getSource(store).GetLength();
  }

  /** Whether there are so many; if not, the player is told. */
  static CheckEnough(itemId: number, needed: number): boolean {
    if (GG.UserBag.GetCount(itemId) >= needed) return true;
    const row = GG.GetItem(itemId);
    if (row) GG.UserTips.InfoTip(`${row.name}数量不足`);
    return false;
  }

  /** Whether there are enough fragments to put something together. */
  IsGeneralDebris({ configID, itemConfig }: ItemData): boolean {
    const { count: needed = 0 } = configID ? useTerms(itemConfig) : {};
    return needed > 0 && this.GetCount(configID) >= needed;
  }

  // The room: only some stores fill it, the others are without end

  getMaxBagRoom(): number {
    return this.bagNum + (GG.Config.VipGridConfig?.[UserVip.ins().lv]?.grid ?? 0);
  }

  /** Cells that are taken. */
  getBagSumNum(): number {
    return this.getBagItemNum(BagType.EQUIP) + this.getBagItemNum(BagType.DEITYEQUIP);
  }

  /** Free cells. */
  getSurplusCount(): number {
    return this.getMaxBagRoom() - this.getBagSumNum();
  }

  isNearlyFull(): boolean {
    return 100 * this.getBagSumNum() >= GG.Config.BagBaseConfig.exceed * this.getMaxBagRoom();
  }

  /** The same room, for the equipment of generals. */
  getSurplusCountGeneralNum(): number {
    return this.getMaxBagRoom() - this.getBagItemNum(BagType.HERO_EQUIP);
  }

  // Single things

  getItemDataByHandler(handle: number): ItemData | undefined {
    for (const store of this.bagModel) {
      const item = store.GetByHandle(handle);
      if (item) return item;
    }
    return undefined;
  }

  getItem(itemId: number): ItemData | undefined {
    return this.getSourceByID(itemId).GetById(itemId);
  }

  /** Searches only the store for items without a store of their own. */
  getItemById(itemId: number): ItemData | undefined {
    return this.getItemByType(BagType.OTHTER, itemId);
  }

  getItemByType(store: BagType, itemId: number): ItemData | undefined {
    return this.getSource(store).GetById(itemId);
  }

  // Lists. They are the store's cached arrays, which must not be changed, except where a name ends in "Concat".

  getItemsById(itemId: number, max?: number): ItemData[] {
    return this.getSourceByID(itemId).GetByIds(itemId, max);
  }

  getItemsByTypeAndId(store: BagType, itemId: number, max?: number): ItemData[] {
    return this.getSource(store).GetByIds(itemId, max);
  }

  /** By handle. */
  getItemsByType(store: BagType): ReadonlyMap<number, ItemData> {
    return this.getSource(store).GetItems();
  }

  getItemListByType(store: BagType): ItemData[] {
    return this.getSource(store).GetItemList();
  }

  getItemListConcat(store: BagType): ItemData[] {
    return this.getSource(store).GetItemListConcat();
  }

  getItemListByItemType(store: BagType, kind: ItemType): ItemData[] {
    return this.getSource(store).GetItemListByItemType(kind);
  }

  getItemListByItemTypeConcat(store: BagType, kind: ItemType): ItemData[] {
    return this.getSource(store).GetItemListByItemTypeConcat(kind);
  }

  getItemListByItemTypeAndSubType(kind: ItemType, subType: number): ItemData[] {
    return this.getSourceByItemType(kind).GetSubList(kind, subType);
  }

  getBagGoodsByTypeAndSubType(kind: ItemType, subType: number): ItemData[] {
    return this.getSource(BagType.OTHTER).GetSubList(kind, subType);
  }

  getItemsByTypeQuality(store: BagType, quality: number): ItemData[] {
    return this.getItemListByType(store).filter(({ itemConfig }) => itemConfig.quality === quality);
  }
}
