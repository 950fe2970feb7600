/*
 * Shows the recharge list as the one tab of a full window, and passes a content update on to the
 * view that its stack is showing.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { RechargeWin } from './RechargeWin';

/** The list of recharges alone. */
export class RechargeMainPanel extends skinned(FullView, FubenSkin) {
  /**
   * The function is handed over, not its result, so the answer is worked out when it is called.
   */
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;
  static GET_TAB_DATAS = () => tabsOf(RechargeWin);

  UpdateContent(): void {
    (this.commonWindowBg.GetCurViewStackElement() as RechargeWin | undefined)?.UpdateContent();
  }
}
