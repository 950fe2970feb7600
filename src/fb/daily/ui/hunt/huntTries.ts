import { askToPay } from '../../../../core/checks/askToPay';
import { Checker } from '../../../../core/checks/Checker';
import { MoneyConst } from '../../../../core/money/MoneyConst';
import { GG } from '../../../../core/registry/GG';

export const mostTries = 10;

/** Offers another try for ingots. */
export function offerTry(): void {
  const price = GG.Config.WildBaseConfig.cost[0]?.count ?? 0;
  askToPay({
    text: `花费|C:0xd27701&T:${price}元宝|购买|C:0x0fc06&T:1次|挑战次数\n剩余|C:0x0fc06&T:${purchasesLeft()}|次`,
    canRefuse: true,
    onConfirm: () => buyTry(price),
  });
}

const purchasesLeft = (): number => GG.Config.WildBaseConfig.maxcount - GG.WildModel.buycount;

function buyTry(price: number): void {
  if (purchasesLeft() < 1) GG.UserTips.InfoTip('购买次数已达上限');
  else if (GG.WildModel.leftcount >= mostTries) GG.UserTips.InfoTip('挑战次数已达上限');
  else if (Checker.Money(MoneyConst.yuanbao, price, Checker.YUNBAO_FRAME)) GG.WildModel._BuyCount();
}
