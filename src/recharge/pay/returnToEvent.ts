import { GG } from '../../core/registry/GG';
import { windowStatics } from '../../ui/navigation/features';

/** The pages of events that send the player to pay: whether they did, and the way back. */
const events = [
  {
    page: 'TotalRechargePanel',
    flag: 'isFormTotalRecharge',
    open: () => windowStatics('KFCCMainPanel').OpenWin('totalRecharge', false),
  },
  {
    page: 'LianXuRechargePanel',
    flag: 'isFormLianXuRecharge',
    open: () => windowStatics('KFCCMainPanel').OpenWin('lianxuRecharge', false),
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
    const flags = windowStatics(page) as Partial<Record<typeof flag, boolean>>;
    if (!flags[flag]) continue;
    flags[flag] = false;
    open();
  }
}
