import type { ItemConfig } from '../config/records';
import { openRecharge } from '../core/registry/dialogs';
import { GG } from '../core/registry/GG';
import { ItemType, ItemUseType } from './constants/itemKinds';
import { useChoices, useTerms } from './useArg';

/** An item that leads players without any payment to the first recharge. */
const firstRecharge = 6180024;

/** Several of them make something. */
const isFragment = ({ type, useType }: ItemConfig): boolean =>
  type === ItemType.GENERAL_DEBRIS || useType === ItemUseType.TYPE014;

/** Number of items that one use takes; 0 if the table has none and the item cannot be merged. */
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

/** Uses an item, or opens the dialog that it needs first. Answers whether the present dialog can close. */
export function startUse(item: ItemConfig, times: number): boolean {
  if (!times) {
    GG.UserTips.InfoTip(isFragment(item) ? '武将碎片不足!' : `${item.name}不足`);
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
