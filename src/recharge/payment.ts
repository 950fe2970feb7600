import { rowsOf } from '../config/tables';
import { HostConfig } from '../core/host/HostConfig';
import { launcher } from '../core/host/launcher';
import { settings } from '../core/host/settings';
import { GG } from '../core/registry/GG';
import type { PayItemRow } from './tables';

/** What the page's payment and the analytics are told of a purchase. */
export interface PaymentOrder {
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
  extrasParams: string;
  vipLevel: number;
  totalYB: number;
  roleId: number;
  roleName: string;
  serverId?: number;
  serverName?: string;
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

export const payItemOf = (payId: number): PayItemRow | undefined =>
  rowsOf(GG.Config.PayItemsConfig).find(({ id }) => id === payId);

export function orderOf({ id, cash, itemName }: PayItemRow): PaymentOrder {
  const { UserName: user, mConnectServerData: server } = launcher().Main;
  const { actorID, name, level, vipLv, yb } = GG.actorModel;
  const code = GG.Config.PayItemKeysConfig?.[id]?.[HostConfig.GetPlatformKey() ?? ''];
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
    extrasParams: [server?.id ?? 0, actorID, id].join(','),
    vipLevel: vipLv || 0,
    totalYB: yb || 0,
    roleId: actorID,
    roleName: name,
    ...(server && { serverId: server.id, serverName: server.name }),
    cpOrderNo: `yborderno00000${id}`,
    amount: String(cash),
    subject: itemName,
    desc: itemName,
    goodsId: id,
    ...(code !== undefined && { chargingCode: code }),
  };
}

/** What young players may pay at once and in a month. */
const limits = [
  { below: 16, once: 50, monthly: 200 },
  { below: 18, once: 100, monthly: 400 },
];
const youngest = 8;

/** Why a player of that age may not pay so much, with what he has paid this month; nothing if he may. */
export function ageRefusal(age: number, amount: number, paid: number): string | undefined {
  if (age < youngest) return '由于您是未满8周岁的未成年玩家,不能进行充值!';
  const limit = limits.find(({ below }) => age < below);
  if (!limit) return undefined;
  const { below, once, monthly } = limit;
  const reason = `由于您是未满${below}周岁的未成年玩家,`;
  if (amount > once) return `${reason}单次充值不能超过${once}元!`;
  if (amount + paid <= monthly) return undefined;
  return `${reason}每月充值金额累计不得超过${monthly}元人民币,本月已充值${paid}元,本次将无法充值.`;
}
