import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { MONEYCONST_TO_ITEMCOFIG } from '../core/money/MoneyConst';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';

/** The shops' goods and limits. */
export class ShopManage extends BaseSystem {
  /** How often the mystery shop was refilled for nothing. */
  freeTimes = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_shop_buy, () => GG.MessageCenter.dispatch(MessageDef.SHOP_CHANGE));
    this.regNetMsg(S2cProtocol.sc_nobility_level, ({ level = 0 }) => {
      GG.actorModel.mNobilityLv = level;
      Deblocking.Update(DeblockType.Nobli);
      GG.MessageCenter.dispatch(MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH);
    });
  }

  sendBuy(shopType: number, index: number, count: number): void {
    this.Rpc(C2sProtocol.cs_shop_buy, { shopType, index, buynum: count });
  }

  /** What the player has of a price: currencies that have an item, and items. */
  getBuyItemNums(id: number): number {
    return MONEYCONST_TO_ITEMCOFIG.has(id) ? GG.actorModel.GetNum(id) : GG.UserBag.GetCount(id);
  }
}
