import { rowsOf } from '../config/tables';
import { LocationProperty } from '../core/host/LocationProperty';
import { isGameMaster, launcher } from '../core/host/launcher';
import { hostPage } from '../core/host/page';
import { settings } from '../core/host/settings';
import { UpLoadDataCenter } from '../core/host/UpLoadDataCenter';
import { BaseSystem } from '../core/registry/BaseSystem';
import { ask } from '../core/registry/dialogs';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { ageRefusal } from './ageLimits';
import { RechargeGoodsType } from './constants/RechargeGoodsType';
import './tables';

/** The buyer's data for the page's payment and the analytics. */
export interface BuyerInfo {
  productCode: string;
  uid?: string;
  username: string;
  userRoleId: string;
  userRoleName: string;
  userServer: string;
  userLevel: string;
  count: number;
  quantifier: string;
  callbackUrl: string;
  /** Server, role and goods. */
  extrasParams: string;
  vipLevel: number;
  totalYB: number;
  roleId: number;
  roleName: string;
  serverId?: number;
  serverName?: string;
}

/** The same with what is bought. */
export interface PaymentOrder extends BuyerInfo {
  cpOrderNo: string;
  amount: string;
  subject: string;
  desc: string;
  goodsId: number;
  /** Of the platform's own payment. */
  chargingCode?: unknown;
  /** The server's number of the order. */
  cpNo?: string;
}

/** Offsets to the ids of what is sold, by its kind. */
const goodsOffsets: Partial<Record<RechargeGoodsType, number>> = {
  [RechargeGoodsType.MONTY_CARD]: 10_000,
  [RechargeGoodsType.INVEST]: 20_000,
  [RechargeGoodsType.GOD_01]: 1_010_000,
  [RechargeGoodsType.GOD_02]: 1_020_000,
};

/** Milliseconds before another payment, so that a double tap makes only one order. */
const payPause = 1000;

/** Everything that costs money is bought here. The page takes the payment; the server reports the result by itself. */
export abstract class PaymentEntry extends BaseSystem {
  /** In milliseconds of the server. */
  lastPayTime = 0;

  static GetGoodsId(kind: RechargeGoodsType, payId: number): number {
    return payId + (goodsOffsets[kind] ?? 0);
  }

  static GetBaseInfo(): BuyerInfo {
    const { UserName: user, mConnectServerData: server } = launcher().Main;
    const { actorID, name, level, vipLv, yb } = GG.actorModel;
    return {
      productCode: '0',
      ...(user && { uid: user }),
      username: user ?? '',
      userRoleId: String(actorID),
      userRoleName: name,
      userServer: String(server?.id ?? 0),
      userLevel: String(level),
      count: 1,
      quantifier: '个',
      callbackUrl: settings.paymentCallback,
      extrasParams: [server?.id ?? 0, actorID].join(','),
      vipLevel: vipLv || 0,
      totalYB: yb || 0,
      roleId: actorID,
      roleName: name,
      ...(server && { serverId: server.id, serverName: server.name }),
    };
  }

  /** The order for something that is sold. The platform's own payment may know it by a code. */
  static GetYbOrderInfo(payId: number, platformKey?: string): PaymentOrder | undefined {
    const item = rowsOf(GG.Config.PayItemsConfig).find(({ id }) => id === payId);
    if (!item) {
      console.log('not found pay id', payId);
      return undefined;
    }
    const buyer = PaymentEntry.GetBaseInfo();
    const goodsId = PaymentEntry.GetGoodsId(RechargeGoodsType.YUAN_BAO, payId);
    const codes = platformKey ? GG.Config.PayItemKeysConfig?.[payId] : undefined;
    return {
      ...buyer,
      extrasParams: `${buyer.extrasParams},${goodsId}`,
      cpOrderNo: `yborderno00000${payId}`,
      amount: String(item.cash),
      subject: item.itemName,
      desc: item.itemName,
      goodsId,
      ...(codes && { chargingCode: codes[platformKey!] }),
    };
  }

  /** Buys something for money. */
  sendRecharge(payId: number): void {
    const now = GameServer.serverTimeMilli;
    if (this.lastPayTime && this.lastPayTime + payPause > now) return;
    this.lastPayTime = now;
    const order = PaymentEntry.GetYbOrderInfo(payId, LocationProperty.GetPlatformKey());
    if (!order) console.log('not found recharge id => ', payId);
    else if (isGameMaster()) {
      ask({
        text: `充值套餐id：${payId}，价格：${order.amount}元`,
        onConfirm: () => this._SendPay(payId),
        canRefuse: true,
      });
    } else this._Pay(order);
  }

  /** Game masters buy without paying. */
  private _SendPay(payId: number): void {
    this.Rpc(C2sProtocol.cs_recharge_normal, { rechargeid: payId });
  }

  private _Pay(order: PaymentOrder): void {
    if (!hostPage().__REC__) {
      console.log('not recharge !!!');
      return;
    }
    if (LocationProperty.IsShowRealName() && this._isRefused(Number.parseInt(order.amount, 10) || 0)) return;
    this.Rpc(C2sProtocol.cs_recharge_get_order_number, undefined, (reply) =>
      this._handOver(order, reply?.order_number),
    );
  }

  /** Hands the order to the page, but only with a number from the server. */
  private _handOver(order: PaymentOrder, number: number | undefined): void {
    if (!number) {
      GG.UserTips.ErrorTip('下单失败，请稍后再试');
      return;
    }
    order.cpNo = String(number);
    LocationProperty.Recharge(order);
    UpLoadDataCenter.UploadRecharge(order);
    LocationProperty.UploadRecharge(order);
  }

  /** Tells a player without a known real name, or too young for the sum, that he may not pay. */
  private _isRefused(amount: number): boolean {
    const { isRealName, age, monthMoney } = GG.actorModel;
    if (!isRealName) {
      ask({
        text: '由于您是尚未实名认证,不能进行充值!',
        style: 'sure',
        confirmLabel: '实名认证',
        onConfirm: () => LocationProperty.GoToRealNameAuth(),
        mustAnswer: true,
      });
      return true;
    }
    const text = ageRefusal(Math.max(0, age), amount, monthMoney);
    if (text) ask({ text, style: 'sure', confirmLabel: '确定', mustAnswer: true });
    return text !== undefined;
  }
}
