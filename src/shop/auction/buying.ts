import { askToPay } from '../../core/checks/askToPay';
import { Checker } from '../../core/checks/Checker';
import { MoneyConst } from '../../core/money/MoneyConst';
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

/** What the player has bid already is a part of what he pays, from his quota and from his purse. */
const ownBid = ({ offername, price, count }: AuctionInfo): number =>
  offername === GG.actorModel.name ? price * count : 0;

/** Others may bid or buy before the player answers. */
export function offer(info: AuctionInfo, purchase: Purchase): void {
  const { AuctionModel: model } = GG;
  const { house, id } = info;
  const present = () => model.find(house, id) ?? info;
  const cost = () => purchase.costOf(present());
  const isCovered = () => purchase.isCovered(model.getRemainRatio() + ownBid(present()), cost());
  if (!isCovered()) {
    model.showAlert();
    return;
  }
  askToPay({
    price: cost,
    text: (price) => `是否花费 ${price}元宝 ${purchase.purpose}`,
    canRefuse: true,
    onConfirm(price) {
      const now = model.find(house, id);
      if (!now) GG.UserTips.showTips('该拍品已下架');
      else if (!isCovered()) model.showAlert();
      else if (Checker.Money(MoneyConst.yuanbao, price - ownBid(now), Checker.YUNBAO_FRAME)) purchase.send(now);
    },
  });
}
