/*
 * Opens a popup of robbery targets that reads its rows from the model's robList, and then requests
 * that list anew.
 */
import { GG } from '../../../../core/registry/GG';
import { ListPopup } from '../../../../ui/widgets/lists/ListPopup';
import { NightAttackRobRender } from './NightAttackRobRender';

/** Whom the player can rob. */
export class NightAttackRobPanle extends ListPopup {
  override OnOpen(): void {
    this.open('抢夺列表', NightAttackRobRender, '暂无可抢夺的玩家', () => GG.nightAttackModel.robList);
    GG.nightAttackModel.reqRobList();
  }
}
