import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { classNamed } from '../../../ui/framework/windowClasses';

/** Leads to where money is paid. That page brings the player back to the race when it closes. */
export function rechargeAndReturn(): void {
  classNamed('DailyLeiChongPanel').isFromLeiChong = true;
  GG.ViewManager.close('DailyRankMainWin');
  openRecharge();
}
