import { GG } from '../../core/registry/GG';
import { findWindow, hasWindow } from '../../ui/framework/windowClasses';
import { windowStatics } from '../../ui/navigation/features';

/** Pages of events that have sent the player to pay, and the way back to each. */
const ways = [
  ['TotalRechargePanel', 'isFormTotalRecharge', () => windowStatics('KFCCMainPanel')?.OpenWin('totalRecharge', false)],
  [
    'LianXuRechargePanel',
    'isFormLianXuRecharge',
    () => windowStatics('KFCCMainPanel')?.OpenWin('lianxuRecharge', false),
  ],
  ['DailyLeiChongPanel', 'isFromLeiChong', () => GG.ViewManager.openUI('DailyRankMainWin', 'DailyLeiChongPanel')],
] as const;

/** Brings the player back to where he came from, once. */
export function returnToEvent(): void {
  for (const [name, flag, goBack] of ways) {
    const page = hasWindow(name) ? (findWindow(name) as unknown as Record<string, boolean>) : undefined;
    if (!page?.[flag]) continue;
    page[flag] = false;
    goBack();
  }
}
