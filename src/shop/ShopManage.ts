import type { Table } from '../config/tables';
import { Checker } from '../core/checks/Checker';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import type { RewardEntry } from '../core/helpers/Util';
import { MONEYCONST_TO_ITEMCOFIG, MoneyConst } from '../core/money/MoneyConst';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { ShopType } from './constants/shopTypes';
import { Purchases } from './model/Purchases';
import { ShopController } from './model/ShopController';
import type { MysteryRow, NobleGoodsRow, PetShopRow } from './tables';

/** A general's card that is on sale at present, and how often the player bought it. */
export interface GeneralOffer extends PetShopRow {
  buyCount: number;
}

/** Something that the mystery shop offers, and how often the player bought it since it does. */
export interface MysteryGoods extends MysteryRow {
  buyCount: number;
}

/** Names goods of all shops. */
const keyOf = (shopType: number, index: number): number => shopType * 100_000 + index;
/** Stands for other goods in a shop, which may cost something too. */
const refill = 0;
/** Has no number of its own among the shops. */
const cashShop = 99_999;

/** The rows of what is on offer, with how often the player bought each. */
function offersOf<Row>(
  table: Table<Row> | undefined,
  ids: readonly number[] = [],
  records: readonly Sproto['shop_buy_record'][] = [],
): (Row & { buyCount: number })[] {
  const bought = new Map(records.map(({ id, times = 0 }) => [id, times]));
  return ids.flatMap((id) => {
    const row = table?.[id];
    return row ? { ...row, buyCount: bought.get(id) ?? 0 } : [];
  });
}

/** The shops' goods and limits. */
export class ShopManage extends BaseSystem {
  /** The shops that stand in the tables. */
  readonly pShopController = ShopController.ins();
  /** What the mystery shop offers, and what it is paid with. */
  MysteryDateLis: readonly MysteryGoods[] = [];
  MysteryShopMoney = 0;
  /** How often it was refilled for nothing, and when it refills itself, in server seconds. */
  freeTimes = 0;
  refreshTime = 0;
  /** The cards of generals that are on sale. */
  generalShopDataList: readonly GeneralOffer[] = [];
  /** When others come, in server seconds; how often the player can have others for nothing, and how often he paid. */
  generalCountDown = 0;
  generalFreeCount = 0;
  generalRefreshCount = 0;
  /** The shops whose goods change, by type. */
  readonly shopInfoList = this.perSignIn(new Map<number, Sproto['shop_dynamic']>());
  /** How often the pack of each nobility level was bought, and whether the level's gift of today was taken. */
  readonly cashRechargeShopMap = this.perSignIn(new Map<number, number>());
  todayResGet = false;
  private readonly _purchases = new Purchases();
  /** What the goods of changing shops bring, by goods. */
  private readonly _gains = new Map<number, RewardEntry>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_shop_buy, this._bought);
    this.regNetMsg(S2cProtocol.sc_shop_buy_update, (push) => this.pShopController.updataByServer(push));
    this.regNetMsg(S2cProtocol.sc_shop_buy_unlockdata, (push) => {
      this.pShopController.shopUnlockData(push);
      GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE);
    });
    this.regNetMsg(S2cProtocol.sc_shop_mysterious_info, this._takeMysteries);
    this.RegNetMsgs(S2cProtocol.sc_error_code, () => this._purchases.refused());
    this.regNetMsg(S2cProtocol.sc_shop_recharge_info, ({ buylist = [], dailyrewardflag = false }) => {
      for (const { index = 0, count = 0 } of buylist) this.cashRechargeShopMap.set(index, count);
      this.todayResGet = dailyrewardflag;
      GG.MessageCenter.dispatch(MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH);
    });
    this.regNetMsg(S2cProtocol.sc_shop_petshop_info, this._takeGenerals);
    this.regNetMsg(S2cProtocol.sc_shop_dynamic_info, ({ shoplist = [] }) => {
      const gains = shoplist.flatMap((shop) => this._takeShop(shop));
      GG.MessageCenter.dispatch(MessageDef.SHOP_DATA_REFRESH);
      if (gains.length) GG.UserTips.showGetRewardTips(gains);
    });
    this.regNetMsg(S2cProtocol.sc_nobility_level, ({ level = 0 }) => {
      GG.actorModel.mNobilityLv = level;
      Deblocking.Update(DeblockType.Nobli);
      GG.MessageCenter.dispatch(MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH);
    });
  }

  protected override Init(): void {
    this.pShopController.Init();
  }

  override OnSocketClose(): void {
    this._purchases.refused();
  }

  sendBuy(shopType: number, index: number, count: number): void {
    const request = { shopType, index, buynum: count };
    this._purchases.begin(keyOf(shopType, index), count, () => this.Rpc(C2sProtocol.cs_shop_buy, request));
  }

  private _bought(push: Sproto['sc_shop_buy_request']): void {
    const { shopType = 0, index = 0, count = 0 } = push;
    const before = this.pShopController.getGoods(shopType, index)?.buyTime ?? 0;
    this.pShopController.updateByAddShop(push);
    GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE);
    const units = this._purchases.told(keyOf(shopType, index), before, count);
    const gain = units && this.pShopController.GetShopItemData(shopType, index, units);
    if (gain) GG.UserTips.showGetRewardTips([gain]);
  }

  // The mystery shop

  buyMystery(index: number): void {
    const key = keyOf(ShopType.EN_SHOP_MYSTERY, index);
    this._purchases.begin(key, 1, () => this.Rpc(C2sProtocol.cs_shop_mysterious_buy, { index }));
  }

  /** Asks for other goods. */
  ShuaMystery(): void {
    this._refill(ShopType.EN_SHOP_MYSTERY, () => this.Rpc(C2sProtocol.cs_shop_mysterious_refresh));
  }

  private _takeMysteries(push: Sproto['sc_shop_mysterious_info_request']): void {
    const { freeTimes = 0, refreshTime = 0, idList, buyRecord } = push;
    this._purchases.end(keyOf(ShopType.EN_SHOP_MYSTERY, refill));
    Object.assign(this, { freeTimes, refreshTime });
    const before = new Map(this.MysteryDateLis.map(({ index, buyCount }) => [index, buyCount]));
    this.MysteryDateLis = offersOf(GG.Config.MysterystoreListConfig, idList, buyRecord);
    if (this.MysteryDateLis.length) this.MysteryShopMoney = MoneyConst.yuanbao;
    GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE);
    const gains = this.MysteryDateLis.flatMap(({ index, buyCount }) => {
      const units = this._purchases.told(keyOf(ShopType.EN_SHOP_MYSTERY, index), before.get(index) ?? 0, buyCount);
      return (units && this.pShopController.GetMysteryShopItemData(index, units)) || [];
    });
    if (gains.length) GG.UserTips.showGetRewardTips(gains);
  }

  // For nobles, and those who have recharged enough

  SendCashRecahrgeShopBuy(wanted: number): void {
    const key = keyOf(cashShop, wanted);
    const send = () =>
      this.Rpc(C2sProtocol.cs_shop_recharge_buy, { index: wanted }, (reply) => {
        const { index, count = 0 } = reply ?? {};
        // A refusal names no goods.
        if (index === undefined) return;
        const isBought = this._purchases.told(key, this.cashRechargeShopMap.get(index) ?? 0, count) > 0;
        this.cashRechargeShopMap.set(index, count);
        GG.MessageCenter.dispatch(MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH);
        if (isBought) GG.UserTips.showGetRewardTips(GG.Config.ChongZhiStoreListConfig[index]?.reward);
      });
    this._purchases.begin(key, 1, send);
  }

  /** Today's gift for a level of nobility. */
  SendGetNobReward(index: number): void {
    this.Rpc(C2sProtocol.cs_shop_take_reward, { index }, (reply) => {
      if (reply?.flag === undefined) return;
      const isTaken = reply.flag && !this.todayResGet;
      this.todayResGet = reply.flag;
      GG.MessageCenter.dispatch(MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH);
      if (isTaken) GG.UserTips.showGetRewardTips(GG.Config.ChongZhiStoreListConfig[index]?.dailyreward);
    });
  }

  // Generals

  private _takeGenerals(push: Sproto['sc_shop_petshop_info_request']): void {
    const { refreshTime = 0, freeTimes = 0, frequencyRefresh = 0, idList, buyRecord } = push;
    this._purchases.end(keyOf(ShopType.EN_SHOP_MINGJIANG, refill));
    this.generalCountDown = refreshTime;
    this.generalFreeCount = (GG.Config.PetmeltingBaseConfig?.freerefresh ?? 0) - freeTimes;
    this.generalRefreshCount = frequencyRefresh;
    this.generalShopDataList = offersOf(GG.Config.PetShopConfig, idList, buyRecord);
    GG.MessageCenter.dispatch(MessageDef.PET_SHOP_CHANGE);
  }

  /** One card of a general. */
  buyPetShop(index: number): void {
    this.Rpc(C2sProtocol.cs_shop_petshop_buy, { index });
  }

  /** Asks for other cards. */
  freshGeneral(): void {
    this._refill(ShopType.EN_SHOP_MINGJIANG, () => this.Rpc(C2sProtocol.cs_shop_petshop_refresh));
  }

  // Shops whose goods change

  GetShopData(shoptype: number): Sproto['shop_dynamic'] | undefined {
    return this.shopInfoList.get(shoptype);
  }

  /** One piece of the goods. What is named as the gain is shown once it has come. */
  SendShopBuy(shoptype: number, index: number, gain?: RewardEntry): void {
    const key = keyOf(shoptype, index);
    this._purchases.begin(key, 1, () => this.Rpc(C2sProtocol.cs_shop_dynamic_buy, { shoptype, index }));
    if (gain) this._gains.set(key, gain);
  }

  /** How often the player has bought one of the goods that such a shop offers now. */
  boughtOf(shoptype: number, index: number): number {
    return this.GetShopData(shoptype)?.buylist?.find((one) => one.index === index)?.count ?? 0;
  }

  /** Answers what was bought just now. */
  private _takeShop(shop: Sproto['shop_dynamic']): RewardEntry[] {
    const { shoptype = 0, buylist = [] } = shop;
    this._purchases.end(keyOf(shoptype, refill));
    const before = buylist.map(({ index = 0 }) => this.boughtOf(shoptype, index));
    this.shopInfoList.set(shoptype, shop);
    return buylist.flatMap(({ index = 0, count = 0 }, at) => {
      const key = keyOf(shoptype, index);
      return (this._purchases.told(key, before[at]!, count) && this._gains.get(key)) || [];
    });
  }

  /** Asks for other goods. */
  SendShopRefresh(shoptype: number): void {
    this._refill(shoptype, () => this.Rpc(C2sProtocol.cs_shop_dynamic_refresh, { shoptype }));
  }

  private _refill(shopType: number, send: () => boolean): void {
    this._purchases.begin(keyOf(shopType, refill), 1, send);
  }

  /** Whether a pack is left that the player can pay for, which takes its level of nobility. */
  canBuyNobilityPack = ({ index, limit, gold }: NobleGoodsRow): boolean =>
    index <= GG.actorModel.mNobilityLv &&
    (this.cashRechargeShopMap.get(index) ?? 0) < limit &&
    Checker.Datas(gold, false);

  /** What the player has of a price: currencies that have an item, and items. */
  getBuyItemNums(id: number): number {
    return MONEYCONST_TO_ITEMCOFIG.has(id) ? GG.actorModel.GetNum(id) : GG.UserBag.GetCount(id);
  }
}
