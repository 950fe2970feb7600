import { GG } from '../../core/registry/GG';
import { classNamed } from '../../ui/framework/windowClasses';

/** The pages of events that send the player to pay: whether they did, and the way back. */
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

/** Brings the player back to where he came from, once. */
export function returnToEvent(): void {
  for (const { page, flag, open } of events) {
    const flags = classNamed(page) as Partial<Record<typeof flag, boolean>>;
    if (!flags[flag]) continue;
    flags[flag] = false;
    open();
  }
}
