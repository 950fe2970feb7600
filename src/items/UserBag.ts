import { Deblocking } from '../core/deblocking/Deblocking';
import type { PlainEvent } from '../core/events/EventArgs';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { BagFullTipsPanel } from '../shared/items/BagFullTipsPanel';
import { ItemData } from '../shared/items/ItemData';
import { celebrateNow, Gains, tellItem } from '../ui/tips/gains';
import { AutoSmelter } from './AutoSmelter';
import { BagEquipment } from './BagEquipment';
import { BagType } from './constants/BagType';
import { ItemType } from './constants/itemKinds';
import { eventsOf } from './itemEvents';

/** Why an item could not be used, by the server's number. */
const prompts: readonly string[] = [
  '',
  '背包满了',
  '不能使用',
  '不能被使用',
  '级别不足',
  '数量不足够',
  '物品已过期',
  '元宝不足',
];
/** A change with this `type` is shown by another window. */
const toldElsewhere = 2;
/** With fewer free cells than this share of the room, the bag is about to be full. */
const lastShare = 0.05;

/** The player's items. The server decides about every change. */
export class UserBag extends BagEquipment {
  /** Paid gifts that nobody has looked at yet, by their handles. */
  readonly mPayFirstRed = new Set<number>();
  /** Events to raise when the count of an item changes. */
  private readonly _listeners = new Map<number, PlainEvent[]>();
  private readonly _gains = Gains.items();
  private readonly _smelter = new AutoSmelter(this);

  static readonly ShowItemTips = tellItem;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_bag_init_data, this._takeAll);
    this.regNetMsg(S2cProtocol.sc_bag_deal_valumn_add, this._grow);
    this.regNetMsg(S2cProtocol.sc_bag_deal_delete_item, this._delete);
    this.regNetMsg(S2cProtocol.sc_bag_deal_add_item, this._add);
    this.regNetMsg(S2cProtocol.sc_bag_update_item_data, this._update);
    this.regNetMsg(S2cProtocol.sc_bag_user_item_back, this._used);
    this.regNetMsg(S2cProtocol.sc_bag_hero_equip_full, () => void BagFullTipsPanel.Open());
    this.regNetMsg(S2cProtocol.sc_bag_equip_attr_update, this._renew);
    for (const event of [MessageDef.GENERAL_COM_INFO, MessageDef.PET_BAG_UPDATE]) {
      GG.MessageCenter.addListener(event, this._playCards, this);
    }
  }

  /** Raises the event with every change of the item's count. */
  AddListenerItem(itemId: number, event: PlainEvent): void {
    if (itemId) this._listeners.set(itemId, [...(this._listeners.get(itemId) ?? []), event]);
  }

  /** Raises the events that were registered for the item. Answers whether there were any. */
  NotifyItem(itemId: number): boolean {
    const events = this._listeners.get(itemId) ?? eventsOf(GG.GetItem(itemId));
    for (const event of events) GG.MessageCenter.dispatch(event);
    return events.length > 0;
  }

  /** `selectIdx` is the choice among several things, from 1. What comes of it arrives by itself. */
  sendUseItem(id: number, count: number, selectIdx = 0): boolean {
    return this.Rpc(C2sProtocol.cs_bag_use_item, selectIdx ? { id, count, selectIdx } : { id, count });
  }

  sendAddBagGrid(rows: number): void {
    this.Rpc(C2sProtocol.cs_bag_add_grid, { bagNum: rows });
  }

  /** A long list is sent in parts; the first has the code 0. */
  private _takeAll({ code, datas = [] }: Sproto['sc_bag_init_data_request']): void {
    if (!code) {
      for (const store of this.bagModel) store.Clear();
      this.mPayFirstRed.clear();
    }
    const ids = new Set<number>();
    for (const record of datas) {
      const item = readItem(record);
      if (!item) continue;
      this._keep(item);
      ids.add(item.configID);
      // A card that was not used before the connection broke is used now.
      if (item.itemConfig.type === ItemType.HERO_ITEM) GG.GeneralModel.SendActive(item.configID);
    }
    for (const id of [...ids].sort((one, other) => one - other)) this.NotifyItem(id);
    this._checkRoom();
    GG.MessageCenter.dispatch(MessageDef.ITEM_COUNT_CHANGE);
  }

  private _add({ data, showTip }: Sproto['sc_bag_deal_add_item_request']): void {
    const item = readItem(data);
    if (!item) return;
    const { configID, count, itemConfig } = item;
    if (itemConfig.type === ItemType.HERO_ITEM) GG.GeneralModel.SendActive(configID);
    this._keep(item);
    if (showTip !== 0) this._gains.add(configID, count);
    Deblocking.UpdateItem(configID);
    this._changed(configID);
    if (itemConfig.type === ItemType.STAR) GG.MessageCenter.dispatch(MessageDef.BAG_JXITEMADD, item);
  }

  private _update({ type, handle = 0, num = 0, showTip }: Sproto['sc_bag_update_item_data_request']): void {
    const item = this._find(handle);
    if (!item) return;
    const { configID, itemConfig } = item;
    // Turns a general's card into him. The remaining cards follow with the next change of their count.
    if (itemConfig.type === ItemType.HERO_ITEM) GG.GeneralModel.SendActive(configID);
    const gain = this.getSourceByItemType(itemConfig.type).Update(handle, num) ?? 0;
    Deblocking.UpdateItem(configID);
    if (showTip !== 0 && gain > 0 && type !== toldElsewhere) celebrateNow(configID, gain);
    this._markGift(item);
    GG.MessageCenter.dispatch(MessageDef.CHANGE_ITEM);
    this._changed(configID);
  }

  /** There may be room again for generals whose cards came while there was none. */
  private _playCards(): void {
    const { mActGeneralList: owned, maxGeneralListNum: most } = GG.GeneralModel;
    const cards = this.getItemListConcat(BagType.HERO_ITEM);
    for (const { configID } of cards.slice(0, Math.max(0, most - owned.size))) GG.GeneralModel.SendActive(configID);
  }

  private _delete({ handle = 0 }: Sproto['sc_bag_deal_delete_item_request']): void {
    const item = this.getItemDataByHandler(handle);
    if (!item) return;
    this.getSourceByItemType(item.itemConfig.type).Delete(handle);
    this.mPayFirstRed.delete(handle);
    this._changed(item.configID);
  }

  /** A single piece has changed, but not its count. */
  private _renew({ data }: Sproto['sc_bag_equip_attr_update_request']): void {
    const item = this._find(data?.handle ?? 0);
    if (!item) return;
    item.parser(data);
    GG.MessageCenter.dispatch(MessageDef.CHANGE_ITEM);
    if (item.itemConfig.type === ItemType.GENERAL_GEM) GG.MessageCenter.dispatch(MessageDef.GENERAL_GEM_UPDATE);
  }

  private _grow({ bagNum: rows = 0 }: Sproto['sc_bag_deal_valumn_add_request']): void {
    const { baseSize, rowSize } = GG.Config.BagBaseConfig;
    this.bagNum = rows * rowSize + baseSize;
    GG.MessageCenter.dispatch(MessageDef.BAG_VOL_ADD);
  }

  private _used({ tipIndex = 0, rewards = [] }: Sproto['sc_bag_user_item_back_request']): void {
    const prompt = prompts[tipIndex];
    if (prompt) GG.UserTips.InfoTip(prompt);
    if (rewards.length) GG.UserTips.showGetRewardTips(rewards);
  }

  private _find(handle: number): ItemData | undefined {
    const item = this.getItemDataByHandler(handle);
    if (!item) console.log('UserBag.doUpDataItem not find handler:', handle);
    return item;
  }

  private _keep(item: ItemData): void {
    this.getSourceByItemType(item.itemConfig.type).Add(item);
    this._markGift(item);
  }

  private _markGift({ handle, itemConfig }: ItemData): void {
    if (itemConfig.type === ItemType.TYPE_PAYGIFT) this.mPayFirstRed.add(handle);
  }

  private _changed(itemId: number): void {
    this.NotifyItem(itemId);
    this._checkRoom();
    GG.MessageCenter.dispatch(MessageDef.ITEM_COUNT_CHANGE);
  }

  private _checkRoom(): void {
    this._smelter.watch();
    GG.MessageCenter.dispatch(MessageDef.BAG_ITEM_COUNT_CHANGE, this.isNearlyFull());
    GG.MessageCenter.dispatch(MessageDef.BAG_WILL_FULL, this.getSurplusCount() < lastShare * this.getMaxBagRoom());
  }
}

/** Nothing for an item that no table knows. */
function readItem(record: Sproto['item_data'] | undefined): ItemData | undefined {
  const item = new ItemData();
  item.parser(record);
  return item.itemConfig && item;
}
