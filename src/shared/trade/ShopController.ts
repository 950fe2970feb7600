import { rowsOf, type Table } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import type { RewardEntry } from '../../core/helpers/Util';
import { BaseClass } from '../../core/registry/BaseClass';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import type { Sproto } from '../../net/schema';
import { ShopType } from '../../shop/constants/shopTypes';
import type { ShopRow, StoreRow } from '../../shop/tables';
import { findLock, GoodsLock } from './goodsLocks';
import { sortGoods } from './goodsOrder';
import type { ShopNormalData } from './ShopNormalData';

/** Goods of a shop that stands in the tables, with how often the player bought them. */
export interface CatalogueGoods extends ShopNormalData, Omit<StoreRow, 'id' | 'currency'> {
  shopType: number;
  index: number;
  id: number;
  daycount: number;
  buyTime: number;
}

export interface CatalogueShop extends ShopRow {
  shop: CatalogueGoods[];
  /** When it closes, in server seconds; 0 if the server named no time. */
  endTime: number;
}

/** What `enoughBuy` does: ask and tell the player, name the lock, or ask silently. */
export enum LockMode {
  Tell = 1,
  Text = 2,
  Silent = 3,
}

/** The condition under which goods are listed at all. */
enum Display {
  Level = 1,
  OpenDay = 2,
}

const goodsTable = (shop: ShopRow | undefined): Table<StoreRow> | undefined => shop && GG.Config[shop.instructions];

/** The shops whose goods stand in the tables. */
export class ShopController extends BaseClass {
  private readonly _shops = new Map<number, CatalogueShop>();
  /** What the player has done of what goods ask for, by kind. */
  private _records = new Map<number, number>();

  /** Once, with the tables. */
  Init(): void {
    for (const row of rowsOf(GG.Config.DuiYingStore)) {
      const shop = rowsOf(goodsTable(row)).map((goods) => asGoods(goods, row.index));
      this._shops.set(row.index, { ...row, shop, endTime: 0 });
      const [money] = row.moneytype;
      if (money?.type === 1) GG.UserBag.AddListenerItem(money.id, MessageDef.SHOP_SHOW_ITEM_CHANGE);
    }
  }

  /** How often everything was bought in the present period; the n-th count belongs to the goods with that number. */
  updataByServer({ shopdatas = [] }: Sproto['sc_shop_buy_update_request']): void {
    for (const { type = 0, refreshTime = 0, datas = [] } of shopdatas) {
      const shop = this._shops.get(type);
      if (!shop) continue;
      shop.endTime = refreshTime;
      for (const goods of shop.shop) goods.buyTime = datas[goods.index - 1] ?? 0;
    }
  }

  updateByAddShop({ shopType = 0, index = 0, count = 0 }: Sproto['sc_shop_buy_request']): void {
    const goods = this.getGoods(shopType, index);
    if (!goods) return;
    goods.buyTime = count;
    GG.MessageCenter.dispatch(MessageDef.GOLD_CHANGE);
    GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE_LOCK);
  }

  shopUnlockData({ records = [] }: Sproto['sc_shop_buy_unlockdata_request']): void {
    this._records = new Map(records.map(({ type = 0, value = 0 }) => [type, value]));
    GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE_LOCK);
  }

  getShopLockByType(kind: number): number {
    return this._records.get(kind) ?? 0;
  }

  getGoods(shopType: number, index: number): CatalogueGoods | undefined {
    return this._shops.get(shopType)?.shop.find((goods) => goods.index === index);
  }

  getShopDataByIndex(shopType: number): CatalogueShop | undefined {
    const shop = this._shops.get(shopType);
    if (shop && shopType !== ShopType.EN_SHOP_EQUIP) this.sortLimitTime(shop.shop);
    return shop;
  }

  /** What can be bought comes first. */
  sortLimitTime(goods: CatalogueGoods[]): CatalogueGoods[] {
    return sortGoods(goods, (one) => this.enoughBuy(one, LockMode.Silent));
  }

  getShopShowItems(shopType: number): CatalogueGoods[] {
    return this.getShopDataByIndex(shopType)?.shop.filter((goods) => this.CheckerShow(goods)) ?? [];
  }

  GetShopEndTime(shopType: number): number {
    return this._shops.get(shopType)?.endTime ?? 0;
  }

  /** Whether the player has come far enough to see the goods. */
  CheckerShow({ openLv = [] }: Pick<StoreRow, 'openLv'>): boolean {
    return openLv.every((condition) => {
      if (!Array.isArray(condition) || condition.length !== 2) return true;
      const [kind, value] = condition as [number, number];
      if (kind === Display.Level) return GG.actorModel.level >= value;
      if (kind === Display.OpenDay) return (GameServer.serverOpenDay ?? 0) >= value;
      console.error('shopConfg openLv error =>', kind);
      return value <= 0;
    });
  }

  /** Whether the player may buy the goods; or what he reads on those that he may not. */
  enoughBuy(goods: Pick<ShopNormalData, 'unlocktype'>, mode: LockMode.Text): string;
  enoughBuy(goods: Pick<ShopNormalData, 'unlocktype'>, mode?: LockMode.Tell | LockMode.Silent): boolean;
  enoughBuy({ unlocktype = [] }: Pick<ShopNormalData, 'unlocktype'>, mode = LockMode.Tell): boolean | string {
    const lock = findLock(unlocktype, (kind) => this._reached(kind));
    if (mode === LockMode.Text) return lock ? lock.words.join(`${unlocktype[1]}`) : '';
    if (lock && mode === LockMode.Tell) GG.UserTips.showTips(lock.refusal);
    return !lock;
  }

  GetShopConfig(shopType: number, index: number): StoreRow | undefined {
    return goodsTable(this._shops.get(shopType))?.[index];
  }

  /** What so many purchases bring. */
  GetShopItemData(shopType: number, index: number, units: number): RewardEntry | undefined {
    const row = this.GetShopConfig(shopType, index);
    return row && { type: 1, id: row.id, count: (row.count ?? 1) * units };
  }

  GetMysteryShopItemData(index: number, units = 1): RewardEntry | undefined {
    const row = GG.Config.MysterystoreListConfig?.[index];
    return row && { type: row.id.type, id: row.id.id, count: row.count * units };
  }

  /** Whether the player can pay for goods of the day that this kind of deeds has unlocked. */
  RedsEvent(shopType: number, kind: number): boolean {
    const done = this.getShopLockByType(kind);
    return done > 0 && this._canBuy(shopType, (needed) => done >= needed);
  }

  /** The same for the goods that a rank in the arena unlocks. */
  ArenaRedEvent(): boolean {
    const rank = GG.Arena.getMaxRank() || lastRank;
    return this._canBuy(ShopType.EN_SHOP_ZAHOXIAN, (needed) => rank <= needed);
  }

  /** The same for the goods that practice fights unlock. */
  FriRedsEvent(): boolean {
    return this._canBuy(ShopType.EN_SHOP_SPARRING, (needed) => GG.bwqcModel.totalTimes >= needed);
  }

  private _canBuy(shopType: number, isReached: (needed: number) => boolean): boolean {
    const goods = this._shops.get(shopType)?.shop ?? [];
    return goods.some((one) => {
      const { type, currency, unlocktype = [], buyTime, daycount } = one;
      const canPay = GG.ShopManage.getBuyItemNums(currency.id) >= currency.count;
      return type === 1 && canPay && isReached(unlocktype[1] ?? 0) && buyTime < daycount;
    });
  }

  private _reached(kind: GoodsLock): number {
    const { level, vipLv, mNobilityLv } = GG.actorModel;
    if (kind === GoodsLock.Level) return level;
    if (kind === GoodsLock.GuildLevel) return GG.actorModel.HasGuild() ? GG.GangModel.myGangInfo.mLevel : 0;
    if (kind === GoodsLock.ArenaRank) return GG.Arena.getMaxRank();
    if (kind === GoodsLock.Vip) return vipLv;
    if (kind === GoodsLock.Nobility) return mNobilityLv;
    return this.getShopLockByType(kind);
  }
}

/** Stands for a player who has no rank yet. */
const lastRank = 3000;

const asGoods = (row: StoreRow, shopType: number): CatalogueGoods => ({ daycount: 0, ...row, shopType, buyTime: 0 });
