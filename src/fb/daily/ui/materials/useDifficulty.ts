import { rowsOf } from '../../../../config/tables';
import { askToPay } from '../../../../core/checks/askToPay';
import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { FbUse } from '../../MaterialFbModel';
import type { MaterialFbRow } from '../../tables';

/** Challenges or sweeps. A price is asked for first, and nothing is sent to players who cannot pay it. */
export function useDifficulty({ type: fbid, index }: MaterialFbRow, use: FbUse): void {
  const send = () => GG.MaterialFbModel.sendCaiLiaoJoin(use, fbid, index);
  const cost = () => GG.MaterialFbModel.nextCost(fbid);
  if (!cost()) {
    send();
    return;
  }
  const what = use === FbUse.Sweep ? '扫荡' : '挑战';
  askToPay({
    price: () => cost()?.count ?? 0,
    text(price) {
      const now = cost();
      return now && `是否消耗${price}${GG.GetItem(now.id)?.name ?? ''}${what}`;
    },
    onConfirm: () => Checker.Data(cost()) && send(),
    canRefuse: true,
  });
}

/** The tries that are left, or the VIP level that has more. */
export function triesText(fbid: number): string {
  const model = GG.MaterialFbModel;
  const free = model.getMaterialfreeCount(fbid);
  if (free > 0) return `今日免费次数：${free}`;
  const left = model.getMaterialCount(fbid);
  if (left > 0) return `今日剩余次数：${left}`;
  const { vipLv } = GG.actorModel;
  const own = model.extraTries(vipLv);
  const better = rowsOf(GG.Config.MaterialFbSweepConfig).find((row) => row.id >= vipLv && row.SweepTimes > own);
  return better ? `VIP${better.id}可再扫荡${better.SweepTimes - own}次` : '当天次数已用完';
}
