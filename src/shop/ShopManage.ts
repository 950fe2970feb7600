import type { Table } from '../config/tables';
import { Checker } from '../core/checks/Checker';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { noteChange } from '../core/events/reads';
import { Claims } from '../core/helpers/Claims';
import type { RewardEntry } from '../core/helpers/Util';
import { MoneyConst } from '../core/money/MoneyConst';
import { ownedOf } from '../core/money/ownedOf';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { ShopController } from '../shared/trade/ShopController';
import type { MysteryRow, NobleGoodsRow, PetShopRow } from './tables';

/** A general's card that is on sale at present, and how often the player bought it. */
export interface GeneralOffer extends PetShopRow {
  buyCount: number;
}

/** Something that the mystery shop offers, and how often the player bought it since it does. */
export interface MysteryGoods extends MysteryRow {
  buyCount: number;
}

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
  /** How often it was refilled for free, and when it changes by itself, in server seconds. */
  freeTimes = 0;
  refreshTime = 0;
  /** The cards of generals that are on sale. */
  generalShopDataList: readonly GeneralOffer[] = [];
  /** When the cards change, in server seconds; free changes left, and how many were paid. */
  generalCountDown = 0;
  generalFreeCount = 0;
  generalRefreshCount = 0;
  /** The shops whose goods change, by type. */
  readonly shopInfoList = this.perSignIn(new Map<number, Sproto['shop_dynamic']>());
  /** How often the pack of each nobility level was bought, and whether the level's gift of today was taken. */
  readonly cashRechargeShopMap = this.perSignIn(new Map<number, number>());
  todayResGet = false;
  private readonly _claims = new Claims();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_shop_buy, (push) => {
      this.pShopController.updateByAddShop(push);
      GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE);
      this._claims.check();
    });
    this.regNetMsg(S2cProtocol.sc_shop_buy_update, (push) => this.pShopController.updataByServer(push));
    this.regNetMsg(S2cProtocol.sc_shop_buy_unlockdata, (push) => {
      this.pShopController.shopUnlockData(push);
      GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE);
    });
    this.regNetMsg(S2cProtocol.sc_shop_mysterious_info, this._takeMysteries);
    this.regNetMsg(S2cProtocol.sc_shop_recharge_info, ({ buylist = [], dailyrewardflag = false }) => {
      for (const { index = 0, count = 0 } of buylist) this.cashRechargeShopMap.set(index, count);
      this.todayResGet = dailyrewardflag;
      GG.MessageCenter.dispatch(MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH);
    });
    this.regNetMsg(S2cProtocol.sc_shop_petshop_info, this._takeGenerals);
    this.regNetMsg(S2cProtocol.sc_shop_dynamic_info, ({ shoplist = [] }) => {
      for (const shop of shoplist) this.shopInfoList.set(shop.shoptype ?? 0, shop);
      GG.MessageCenter.dispatch(MessageDef.SHOP_DATA_REFRESH);
      this._claims.check();
    });
    this.regNetMsg(S2cProtocol.sc_nobility_level, ({ level = 0 }) => {
      GG.actorModel.mNobilityLv = level;
      noteChange(GG.actorModel);
      Deblocking.Update(DeblockType.Nobli);
      GG.MessageCenter.dispatch(MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH);
    });
  }

  protected override Init(): void {
    this.pShopController.Init();
  }

  sendBuy(shopType: number, index: number, count: number): void {
    const gain = this.pShopController.GetShopItemData(shopType, index, count);
    this._buy(
      `${shopType}.${index}`,
      () => this.Rpc(C2sProtocol.cs_shop_buy, { shopType, index, buynum: count }),
      () => this.pShopController.getGoods(shopType, index)?.buyTime ?? 0,
      gain,
    );
  }

  /** Sends a purchase, and shows the goods once the server reports more purchases than before. */
  private _buy(goods: string, send: () => boolean, bought: () => number, gain: RewardEntry | undefined): void {
    const before = bought();
    this._claims.send(goods, send, () => (gain && bought() > before ? [gain] : []));
  }

  // The mystery shop

  buyMystery(index: number): void {
    this._buy(
      `mystery${index}`,
      () => this.Rpc(C2sProtocol.cs_shop_mysterious_buy, { index }),
      () => this.MysteryDateLis.find((goods) => goods.index === index)?.buyCount ?? 0,
      this.pShopController.GetMysteryShopItemData(index),
    );
  }

  /** Asks for other goods. */
  ShuaMystery(): void {
    this.Rpc(C2sProtocol.cs_shop_mysterious_refresh);
  }

  private _takeMysteries(push: Sproto['sc_shop_mysterious_info_request']): void {
    const { freeTimes = 0, refreshTime = 0, idList, buyRecord } = push;
    Object.assign(this, { freeTimes, refreshTime });
    this.MysteryDateLis = offersOf(GG.Config.MysterystoreListConfig, idList, buyRecord);
    if (this.MysteryDateLis.length) this.MysteryShopMoney = MoneyConst.yuanbao;
    GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE);
    this._claims.check();
  }

  // For nobles, and those who have recharged enough

  SendCashRecahrgeShopBuy(wanted: number): void {
    this.Rpc(C2sProtocol.cs_shop_recharge_buy, { index: wanted }, (reply) => {
      const { index, count = 0 } = reply ?? {};
      // A refusal names no goods.
      if (index === undefined) return;
      const isBought = count > (this.cashRechargeShopMap.get(index) ?? 0);
      this.cashRechargeShopMap.set(index, count);
      GG.MessageCenter.dispatch(MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH);
      if (isBought) GG.UserTips.showGetRewardTips(GG.Config.ChongZhiStoreListConfig[index]?.reward);
    });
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
    this.Rpc(C2sProtocol.cs_shop_petshop_refresh);
  }

  // Shops whose goods change

  GetShopData(shoptype: number): Sproto['shop_dynamic'] | undefined {
    return this.shopInfoList.get(shoptype);
  }

  /** One piece of the goods. What is named as the gain is shown once it has come. */
  SendShopBuy(shoptype: number, index: number, gain?: RewardEntry): void {
    this._buy(
      `${shoptype}.${index}`,
      () => this.Rpc(C2sProtocol.cs_shop_dynamic_buy, { shoptype, index }),
      () => this.boughtOf(shoptype, index),
      gain,
    );
  }

  /** How often the player has bought one of the goods that such a shop offers now. */
  boughtOf(shoptype: number, index: number): number {
    return this.GetShopData(shoptype)?.buylist?.find((one) => one.index === index)?.count ?? 0;
  }

  /** Asks for other goods. */
  SendShopRefresh(shoptype: number): void {
    this.Rpc(C2sProtocol.cs_shop_dynamic_refresh, { shoptype });
  }

  /** Whether a pack is left that the player can pay for, which takes its level of nobility. */
  canBuyNobilityPack = ({ index, limit, gold }: NobleGoodsRow): boolean =>
    index <= GG.actorModel.mNobilityLv &&
    (this.cashRechargeShopMap.get(index) ?? 0) < limit &&
    Checker.Datas(gold, false);

  /** What the player has of a price: currencies that have an item, and items. */
  getBuyItemNums(id: number): number {
    return ownedOf(undefined, id);
  }
}
