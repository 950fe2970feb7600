/*
 * Decides what a pack says and does from two facts: whether it is bought and how far the player
 * has come. The tip, the button text and the action read the same data, so they agree for the same
 * record.
 */
import { Checker } from '../../../../core/checks/Checker';
import { Deblocking } from '../../../../core/deblocking/Deblocking';
import { GG } from '../../../../core/registry/GG';
import { GameServer } from '../../../../core/time/GameServer';
import { RewardData } from '../../../../shared/items/RewardData';
import type { ActivityType1Data, PackRow } from '../ActivityType1Data';

/** What a pack waits for, as rich text. */
export function tipOf(data: ActivityType1Data, { index, buycondition, condes, condes2 }: PackRow): string {
  const isOpen = Deblocking.Check(buycondition, true);
  // `replace` with a string fills the first `%s` only, so a text can hold one value.
  return isOpen
    ? condes.replace('%s', String(data.GetCurValue(index)))
    : condes2.replace('%s', String(GameServer.serverOpenDay ?? 0));
}

export function actionOf(data: ActivityType1Data, { index, cost }: PackRow): string {
  if (data.IsBuy(index)) return '领取元宝';
  return cost ? `${cost.count}${RewardData.GetCurrencyName(cost.id)}` : '';
}

/** Buys the pack, or takes what it pays back. */
export function usePack(data: ActivityType1Data, { id, index, buycondition, cost }: PackRow): void {
  if (!data.CheckOpen() || !Deblocking.Check(buycondition)) return;
  // The purchase comes first: progress that is already reached pays nothing back until the pack is
  // bought.
  if (!data.IsBuy(index)) {
    if (Checker.Data(cost)) GG.NewActivityModel.SendBuy(id, index);
  } else if (data.GetRecordByIndex(index)) GG.NewActivityModel.SendReward(data.id, index);
  else GG.UserTips.InfoTip('领取条件不满足');
}
