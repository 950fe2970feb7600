import { GG } from '../../../core/registry/GG';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { features } from '../../../ui/navigation/features';

/** Where somebody recharges who is promised something for it: the first one, the event for it, or the usual place. */
export function leadToRecharge(): void {
  if (GG.RechargeModel.getTotalMoney() <= 0) GG.ViewManager.open('NewRechargeAwardPanel');
  else if (!features.NewActivityJumpAssist.JumpToWin(ViewIndexDef.TYPE_4025, false)) {
    GG.ViewManager.open('ZhuzaiMainWin');
  }
}
