/*
 * Decides what a tap on a gift does. The checks run from the offer's end over the count and the
 * condition to the costs, and the first that fails gives the answer; if all pass, the model sends
 * the request.
 */
import { Checker } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { GodPieCondType, type GodPieOffer, jade, takenOf } from './GodPieOffer';

const { TYPE_02, TYPE_03, TYPE_04, TYPE_05 } = GodPieCondType;

/** What a gift costs the player, as costs of items. */
function costsOf({ gtype, gifts }: GodPieOffer, at: number) {
  const { price = 0, costs = [] } = gifts[at] ?? {};
  // Comes first because an exchange ignores the price and is paid with its listed things.
  if (gtype === TYPE_05) return costs;
  if (gtype === TYPE_02 && price) return [{ type: 0, id: MoneyConst.yuanbao, count: price }];
  return gtype === TYPE_04 && price ? [{ type: 1, id: jade, count: price }] : [];
}

/** Asks for a gift, or says what it takes. */
export function claimGift(offer: GodPieOffer, at: number): void {
  const { GodPieModel: model, UserTips: tips } = GG;
  const { payType, gid, gtype, condType, gifts } = offer;
  // `at` counts from 0; a place without a gift is answered like an offer that is over.
  const gift = gifts[at];
  if (!gift || model.IsFinish(offer)) tips.showTips('活动结束');
  else if (takenOf(offer, at) >= gift.buycount) tips.showTips('剩余次数不足！');
  else if (!model.isReached(offer, at)) {
    if (condType === TYPE_03) openRecharge();
    else tips.ErrorTip('条件不满足');
  } else {
    // An empty list passes `every`, so a free gift is requested at once. The server counts gifts
    // from 1, hence `at + 1`.
    const costs = costsOf(offer, at);
    // An exchange is never free.
    if (gtype === TYPE_05 && !costs.length) tips.showTips('暂不可领取');
    else if (costs.every((cost) => Checker.Data(cost))) model.Sendbuy(payType, gid, at + 1);
  }
}
