import { Checker } from '../../core/checks/Checker';
import { MoneyConst } from '../../core/money/MoneyConst';
import { ask } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import type { AuctionInfo } from './AuctionInfo';
import { nextBid } from './phases';

/** A way to pay for goods of the auction houses. */
export interface Purchase {
  purpose: string;
  /** For all pieces. */
  costOf(info: AuctionInfo): number;
  /** Whether so much of the player's quota is enough. */
  isCovered(quota: number, cost: number): boolean;
  send(info: AuctionInfo): void;
}

/** More quota is needed than the bid costs. */
export const bid: Purchase = {
  purpose: '参与竞价',
  costOf({ itemid, count, price, offername }) {
    const row = GG.AuctionModel.getConfigByItemId(itemid);
    return row ? nextBid(price, offername !== '', row) * count : 0;
  },
  isCovered: (quota, cost) => quota > cost,
  send: ({ id, house }) => GG.AuctionModel.sendAuctionOffer(id, house),
};

export const buyOut: Purchase = {
  purpose: '立即拍下物品',
  costOf: ({ itemid, count }) => (GG.AuctionModel.getPriceByItemId(itemid)?.count ?? 0) * count,
  isCovered: (quota, cost) => quota >= cost,
  send: ({ id, house }) => GG.AuctionModel.sendAuctionBuy(id, house),
};

/** Asks before the player pays, and again if the price has changed when he confirms. */
export function askToPay(info: AuctionInfo, purchase: Purchase): void {
  const { AuctionModel: model } = GG;
  const { house, id } = info;
  const cost = purchase.costOf(info);
  if (!purchase.isCovered(model.getRemainRatio(), cost)) {
    model.showAlert();
    return;
  }
  const onConfirm = () => {
    const now = model.find(house, id);
    if (!now) GG.UserTips.showTips('该拍品已下架');
    else if (purchase.costOf(now) !== cost) askToPay(now, purchase);
    else if (Checker.Money(MoneyConst.yuanbao, cost, Checker.YUNBAO_FRAME)) purchase.send(now);
  };
  ask({ text: `是否花费 ${cost}元宝 ${purchase.purpose}`, canRefuse: true, onConfirm });
}
