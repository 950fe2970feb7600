import type { Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';

/** The next purchase of tries: its price, how many it brings, and how often more can be bought today. */
export function offerOf(): { cost: Cost | undefined; tries: number; left: number } {
  const { money, random = 0, challenge = 0 } = GG.Config.ExpCopyVipconfig[GG.actorModel.vipLv] ?? {};
  return { cost: money?.[0], tries: random, left: challenge - GG.ExpFbModel.expBuyCount };
}

/** Rich text. The highest VIP level has none above it to be told of. */
export function offerText(): string {
  const { cost, tries, left } = offerOf();
  const next = GG.actorModel.vipLv + 1;
  const nextRow = GG.Config.ExpCopyVipconfig[next];
  const lines = [
    `花费|C:0xd27701&T:${cost?.count ?? 0}元宝|购买|C:0x0fc06&T:${tries}次|挑战次数`,
    `剩余|C:0x0fc06&T:${left}|次`,
    ...(nextRow ? [`|C:0x0fc06&T:vip${next}|每天可购买|C:0x0fc06&T:${nextRow.challenge}|次`] : []),
  ];
  return lines.join('\n');
}
