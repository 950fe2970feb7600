import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { hasWindow } from '../../../ui/framework/windowClasses';
import { windowStatics } from '../../../ui/navigation/features';

/** Leads to where money is paid. That page brings the player back to the race when it closes. */
export function rechargeAndReturn(): void {
  const page = hasWindow('RechargeWin') && windowStatics('DailyLeiChongPanel');
  if (page) {
    page.isFromLeiChong = true;
    GG.ViewManager.close('DailyRankMainWin');
  }
  openRecharge();
}
