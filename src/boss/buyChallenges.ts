import { askToPay } from '../core/checks/askToPay';
import { Checker } from '../core/checks/Checker';
import { MoneyConst } from '../core/money/MoneyConst';
import { GG } from '../core/registry/GG';
import type { ChallengeShop } from './tables';

/** Challenges of public bosses that the player may still buy today. */
export function purchasesLeft(bought: number): number {
  return (GG.Config.VipChallengeTimesConfig?.[GG.actorModel.vipLv]?.challenge ?? 0) - bought;
}

/** How many more dead public bosses he may call back today. */
export function revivesLeft(revived: number): number {
  return (GG.Config.VipChallengeTimesConfig?.[GG.actorModel.vipLv]?.purchasingtimes ?? 0) - revived;
}

/** Offers more challenges for ingots, and tells how many the next VIP level may buy. */
export function offerChallenges({ cost, income }: ChallengeShop, bought: number, onConfirm: () => void): void {
  const nextVip = GG.actorModel.vipLv + 1;
  const next = GG.Config.VipChallengeTimesConfig?.[nextVip];
  const lines = [
    `花费|C:0xd27701&T:${cost.count}元宝|购买|C:0x0fc06&T:${income}次|挑战次数`,
    `剩余|C:0x0fc06&T:${purchasesLeft(bought)}|次`,
  ];
  if (next) lines.push(`|C:0x0fc06&T:vip${nextVip}|每天可购买|C:0x0fc06&T:${next.challenge}|次`);
  askToPay({ text: lines.join('\n'), canRefuse: true, onConfirm });
}

/** Whether a purchase is possible; tells the player the reason if not. */
export function canBuyChallenges({ cost }: ChallengeShop, bought: number): boolean {
  if (purchasesLeft(bought) > 0) return Checker.Money(MoneyConst.yuanbao, cost.count, Checker.YUNBAO_FRAME);
  GG.UserTips.InfoTip('购买次数已达上限');
  return false;
}
