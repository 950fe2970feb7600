import { itemPicture } from '../assets/itemPicture';
import { Deblocking } from '../core/deblocking/Deblocking';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { StringUtils } from '../core/text/StringUtils';
import { TimerManager } from '../core/timer/TimerManager';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { BagType } from './constants/BagType';
import { ItemType } from './constants/itemKinds';
import { storeOf, takesRoom } from './constants/stores';
import { ItemData } from './ItemData';
import { eventsOf } from './itemEvents';

/** Gains of a moment are told together. */
const tellAfter = 300;

/** The player's items. */
export class UserBag extends BaseSystem {
  /** Paid gifts that nobody has looked at yet, by their handles. */
  readonly mPayFirstRed = new Set<number>();
  /** Cells without those that VIP levels add. */
  bagNum = 0;
  private readonly _items = new Map<number, ItemData>();
  private readonly _counts = new Map<number, number>();
  /** Who wants to hear when the count of an item changes. */
  private readonly _listeners = new Map<number, Set<MessageDef>>();
  /** Gains to be told, by item. */
  private _gains = new Map<number, number>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_bag_init_data, this._takeAll);
    this.regNetMsg(S2cProtocol.sc_bag_deal_add_item, this._add);
    this.regNetMsg(S2cProtocol.sc_bag_update_item_data, this._update);
    this.regNetMsg(S2cProtocol.sc_bag_deal_delete_item, this._delete);
  }

  /** How many of an item the player has. */
  GetCount(itemId: number): number {
    return this._counts.get(itemId) ?? 0;
  }

  getItemById(itemId: number): ItemData | undefined {
    for (const item of this._items.values()) if (item.configID === itemId) return item;
    return undefined;
  }

  getItem(itemId: number): ItemData | undefined {
    return this.getItemById(itemId);
  }

  /** The items of one kind, in the order in which they came. */
  getItemListByItemType(store: BagType, kind: ItemType): ItemData[] {
    return [...this._items.values()].filter(({ itemConfig: { type } }) => type === kind && storeOf(type) === store);
  }

  /** The items of one store, in the order in which they came. */
  getItemListConcat(store: BagType): ItemData[] {
    return [...this._items.values()].filter(({ itemConfig }) => storeOf(itemConfig.type) === store);
  }

  /** Boxes by item. No kind of item has its place in that store, so it stays empty. */
  getBagGoodsBySort(): ItemData[] {
    return this.getItemListConcat(BagType.BOX).sort((a, b) => a.configID - b.configID);
  }

  /** The role's equipment of one quality. */
  getBagEquipByLevelSort(quality: number): ItemData[] {
    const pieces = this.getItemListByItemType(BagType.EQUIP, ItemType.EQUIP);
    return pieces.filter(({ itemConfig }) => itemConfig.quality === quality);
  }

  /** Whether there are enough pieces of the general to put him together. */
  IsGeneralDebris({ configID, itemConfig }: ItemData): boolean {
    const use = itemConfig?.useArg;
    return use !== undefined && this.GetCount(configID) >= (use.count ?? 0);
  }

  /** From now on the event tells of every change of the item's count. */
  AddListenerItem(itemId: number, event: MessageDef): void {
    if (itemId) this._listeners.set(itemId, (this._listeners.get(itemId) ?? new Set()).add(event));
  }

  getItemDataByHandler(handle: number): ItemData | undefined {
    return this._items.get(handle);
  }

  /** Free cells. */
  getSurplusCount(): number {
    let used = 0;
    for (const { itemConfig } of this._items.values()) if (takesRoom(itemConfig.type)) used++;
    return this.bagNum - used;
  }

  static ShowItemTips(itemId: number, count: number): void {
    const item = GG.GetItem(itemId);
    if (!item) return;
    const text = `${StringUtils.addColor(item.name, 0xfff5e0)}${StringUtils.addColor(` +${count}`, 0x66d266)}`;
    GG.UserTips.showContTips(text, itemPicture(itemId), item.quality);
  }

  /** A list that is long comes in parts; the first has the code 0. */
  private _takeAll({ code, datas = [] }: Sproto['sc_bag_init_data_request']): void {
    if (!code) {
      this._items.clear();
      this._counts.clear();
      this.mPayFirstRed.clear();
    }
    for (const record of datas) this._keep(record);
    GG.MessageCenter.dispatch(MessageDef.ITEM_COUNT_CHANGE);
  }

  private _add({ data, showTip }: Sproto['sc_bag_deal_add_item_request']): void {
    const item = this._keep(data);
    if (!item) return;
    if (showTip !== 0) this._tellGain(item.configID, item.count);
    this._changed(item.configID);
  }

  private _update({ handle = 0, num = 0, showTip }: Sproto['sc_bag_update_item_data_request']): void {
    const item = this._items.get(handle);
    if (!item) {
      console.log('UserBag.doUpDataItem not find handler:', handle);
      return;
    }
    const gain = num - item.count;
    this._count(item.configID, gain);
    item.count = num;
    if (showTip !== 0 && gain > 0) this._celebrate(item, gain);
    this._changed(item.configID);
  }

  private _delete({ handle = 0 }: Sproto['sc_bag_deal_delete_item_request']): void {
    const item = this._items.get(handle);
    if (!item) return;
    this._items.delete(handle);
    this.mPayFirstRed.delete(handle);
    this._count(item.configID, -item.count);
    this._changed(item.configID);
  }

  private _keep(record: Sproto['sc_bag_deal_add_item_request']['data']): ItemData | undefined {
    const item = new ItemData();
    item.parser(record);
    if (!item.itemConfig) return undefined;
    const before = this._items.get(item.handle);
    if (before) this._count(before.configID, -before.count);
    this._items.set(item.handle, item);
    this._count(item.configID, item.count);
    if (item.itemConfig.type === ItemType.TYPE_PAYGIFT) this.mPayFirstRed.add(item.handle);
    return item;
  }

  private _count(itemId: number, change: number): void {
    this._counts.set(itemId, this.GetCount(itemId) + change);
  }

  private _changed(itemId: number): void {
    Deblocking.UpdateItem(itemId);
    const events = this._listeners.get(itemId) ?? eventsOf(GG.GetItem(itemId));
    for (const event of events) GG.MessageCenter.dispatch(event);
    GG.MessageCenter.dispatch(MessageDef.ITEM_COUNT_CHANGE);
  }

  private _tellGain(itemId: number, count: number): void {
    if (!this._gains.size) TimerManager.ins().doTimer(tellAfter, 1, this._tellGains, this);
    this._gains.set(itemId, (this._gains.get(itemId) ?? 0) + count);
  }

  private _tellGains(): void {
    const gains = this._gains;
    this._gains = new Map();
    for (const [itemId, count] of gains) {
      UserBag.ShowItemTips(itemId, count);
      const item = this.getItemById(itemId);
      if (item && isCelebrated(itemId)) GG.ViewManager.open('TipsBestEquip', item, count);
    }
  }

  private _celebrate(item: ItemData, gain: number): void {
    UserBag.ShowItemTips(item.configID, gain);
    if (!isCelebrated(item.configID)) return;
    GG.ViewManager.close('TipsBestEquip');
    GG.ViewManager.open('TipsBestEquip', item, gain);
  }
}

function isCelebrated(itemId: number): boolean {
  return GG.Config.GourmetTipsBaseConfig?.id.includes(itemId) ?? false;
}
