/*
 * Leads the player to copper, through the money tree panel or through the ways that `UserWarn`
 * handles.
 */
import { GG } from '../../core/registry/GG';
import { UserWarn } from '../../ui/tips/UserWarn';

const copper = 1;

/** The ways to copper. */
export class GameGetMoneyUtil {
  static GoToGoldTree(): void {
    GG.ViewManager.open('MoneyTreePanel');
  }

  static GoToGoldTree2(): void {
    UserWarn.handleItemGetWay(copper);
  }
}
