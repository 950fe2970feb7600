import { GG } from '../../../core/registry/GG';

/** Whoever was to have twice as much decides anew once the time for it is over. */
export function startEscort(wasDouble: boolean): void {
  if (wasDouble && !GG.QujingModel.IsDoudleAwardTime()) GG.ViewManager.open('QujingTipPanel', true);
  else GG.QujingModel.SendStartEscort();
  GG.ViewManager.close('QujingChooseWin');
}
