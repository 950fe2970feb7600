import type { Cost } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';
import { promotionOf } from '../shared/activities/promotionOf';

/** What so many draws cost: money only while there are not enough tokens. */
export function recruitCost(type: number, count: number): Cost {
  const hunts = GG.TreasureHuntModel;
  const { money, tenmoney } = GG.Config.LuckTypeConfig?.[type] ?? {};
  const price = count === 1 ? money : tenmoney;
  return price && !hunts.CheckTreasureItemRp(type, count) ? price : hunts.GetDrawItemData(type, count);
}

/** Whether a single draw is free now. */
export const isRecruitFree = (type: number): boolean =>
  Boolean(GG.Config.LuckTypeConfig?.[type]?.cd) && GG.TreasureHuntModel.GetIsFree(type);

/** Whether an activity brings better generals now. */
export const isRecruitingLuckier = (): boolean =>
  promotionOf((activity) => activity.IsLotteryUp())?.isOpenActivity() ?? false;

/** After so many draws the next one is among the best; nothing where no draw is. */
export function drawsToTheBest(type: number): number | undefined {
  const { dropcount } = GG.Config.LuckTypeConfig?.[type] ?? {};
  return dropcount && dropcount - ((GG.TreasureHuntModel.GetTreasureInfo(type)?.luckcnt ?? 0) % dropcount);
}
