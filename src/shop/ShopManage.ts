import { rowsOf } from '../config/tables';
import { Checker } from '../core/checks/Checker';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { MONEYCONST_TO_ITEMCOFIG } from '../core/money/MoneyConst';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import type { PetShopRow } from './tables';

/** A general's card that is on sale at present, and how often the player bought it. */
export interface GeneralOffer extends PetShopRow {
  buyCount: number;
}

/** The shops' goods and limits. */
export class ShopManage extends BaseSystem {
  /** How often the mystery shop was refilled for nothing. */
  freeTimes = 0;
  /** The cards of generals that are on sale. */
  generalShopDataList: readonly GeneralOffer[] = [];
  /** The shops whose goods change, by type. */
  readonly shopInfoList = new Map<number, Sproto['shop_dynamic']>();
  /** How often the pack of each nobility level was bought, and whether the level's gift of today was taken. */
  readonly cashRechargeShopMap = new Map<number, number>();
  todayResGet = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_shop_buy, () => GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE));
    this.regNetMsg(S2cProtocol.sc_shop_petshop_info, ({ idList = [], buyRecord = [] }) => {
      const bought = new Map(buyRecord.map(({ id, times = 0 }) => [id, times]));
      this.generalShopDataList = idList.flatMap((index) => {
        const row = GG.Config.PetShopConfig?.[index];
        return row ? { ...row, buyCount: bought.get(index) ?? 0 } : [];
      });
      GG.MessageCenter.dispatch(MessageDef.PET_SHOP_CHANGE);
    });
    this.regNetMsg(S2cProtocol.sc_shop_dynamic_info, ({ shoplist = [] }) => {
      for (const shop of shoplist) this.shopInfoList.set(shop.shoptype ?? 0, shop);
      GG.MessageCenter.dispatch(MessageDef.SHOP_DATA_REFRESH);
    });
    this.regNetMsg(S2cProtocol.sc_nobility_level, ({ level = 0 }) => {
      GG.actorModel.mNobilityLv = level;
      Deblocking.Update(DeblockType.Nobli);
      GG.MessageCenter.dispatch(MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH);
    });
  }

  sendBuy(shopType: number, index: number, count: number): void {
    this.Rpc(C2sProtocol.cs_shop_buy, { shopType, index, buynum: count });
  }

  /** One card of a general. */
  buyPetShop(index: number): void {
    this.Rpc(C2sProtocol.cs_shop_petshop_buy, { index });
  }

  // Shops whose goods change

  GetShopData(shoptype: number): Sproto['shop_dynamic'] | undefined {
    return this.shopInfoList.get(shoptype);
  }

  /** One piece of the goods. */
  SendShopBuy(shoptype: number, index: number): void {
    this.Rpc(C2sProtocol.cs_shop_dynamic_buy, { shoptype, index });
  }

  /** Asks for other goods. */
  SendShopRefresh(shoptype: number): void {
    this.Rpc(C2sProtocol.cs_shop_dynamic_refresh, { shoptype });
  }

  /** Whether the player can pay for a pack of his nobility level or a lower one. Those of the highest have them all. */
  hasNobilityPack(): boolean {
    const rows = rowsOf(GG.Config.ChongZhiStoreListConfig);
    const { mNobilityLv } = GG.actorModel;
    return rows.some(({ index, limit, gold }) => {
      const isAllowed = index <= mNobilityLv || mNobilityLv >= rows.length - 1;
      return isAllowed && (this.cashRechargeShopMap.get(index) ?? 0) < limit && Checker.Datas(gold, false);
    });
  }

  /** What the player has of a price: currencies that have an item, and items. */
  getBuyItemNums(id: number): number {
    return MONEYCONST_TO_ITEMCOFIG.has(id) ? GG.actorModel.GetNum(id) : GG.UserBag.GetCount(id);
  }
}
