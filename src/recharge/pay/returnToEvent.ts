import { GG } from '../../core/registry/GG';
import { classNamed } from '../../ui/framework/windowClasses';

/** Pages of events that lead to the payment page: whether the player came from there, and how to return. */
const events = [
  {
    page: 'TotalRechargePanel',
    flag: 'isFormTotalRecharge',
    open: () => classNamed('KFCCMainPanel').OpenWin('totalRecharge', false),
  },
  {
    page: 'LianXuRechargePanel',
    flag: 'isFormLianXuRecharge',
    open: () => classNamed('KFCCMainPanel').OpenWin('lianxuRecharge', false),
  },
  {
    page: 'DailyLeiChongPanel',
    flag: 'isFromLeiChong',
    open: () => GG.ViewManager.openUI('DailyRankMainWin', 'DailyLeiChongPanel'),
  },
] as const;

/** Returns the player once to the page from which he came to pay. */
export function returnToEvent(): void {
  for (const { page, flag, open } of events) {
    const flags = classNamed(page) as Partial<Record<typeof flag, boolean>>;
    if (!flags[flag]) continue;
    flags[flag] = false;
    open();
  }
}
