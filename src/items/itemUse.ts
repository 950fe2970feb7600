import type { ItemConfig } from '../config/records';
import { openRecharge } from '../core/registry/dialogs';
import { GG } from '../core/registry/GG';
import { ItemType, ItemUseType } from './constants/itemKinds';
import { useChoices, useTerms } from './useArg';

/** Offers the first recharge to who has not paid yet. */
const firstRecharge = 6180024;

/** Several of them make something. */
const isFragment = ({ type, useType }: ItemConfig): boolean =>
  type === ItemType.GENERAL_DEBRIS || useType === ItemUseType.TYPE014;

/** So many of the item are spent by one use; 0 where the table does not tell, and nothing can be made. */
const spentByUse = (item: ItemConfig): number => (isFragment(item) ? (useTerms(item).count ?? 0) : 1);

/** How often the item can be used now. */
export function mostUses(item: ItemConfig): number {
  const spent = spentByUse(item);
  return spent > 0 ? Math.floor(GG.UserBag.GetCount(item.id) / spent) : 0;
}

export function useLabel(item: ItemConfig): string {
  if (isFragment(item)) return '合成';
  return item.id === firstRecharge && !GG.RechargeModel.IsFirstRecharged() ? '首充' : '使用';
}

/** Uses an item so many times, or asks what it takes first. Answers whether the dialog is done. */
export function startUse(item: ItemConfig, times: number): boolean {
  if (!times) {
    GG.UserTips.InfoTip('武将碎片不足!');
    return false;
  }
  switch (item.useType) {
    case ItemUseType.TYPE08:
    case ItemUseType.TYPE016:
      GG.ViewManager.open('ItemUseChooseTipsWin', item.id, times, useChoices(item));
      return true;
    case ItemUseType.TYPE012:
      if (GG.RechargeModel.IsFirstRecharged()) GG.UserBag.sendUseItem(item.id, times);
      else openRecharge();
      return true;
    case ItemUseType.TYPE014:
      return GG.UserBag.sendUseItem(item.id, times * spentByUse(item));
    default:
      return GG.UserBag.sendUseItem(item.id, times);
  }
}
