import { ask } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { BAG_ENOUGH } from '../../items/constants/BagType';

/** A check before anything that may bring equipment. */
export class BagFullTipsPanel {
  /** Whether the bag has room. If not, the player is asked to go smelting, and the action must not go on. */
  static Open(): boolean {
    if (GG.UserBag.getSurplusCount() >= BAG_ENOUGH) return true;
    ask({
      text: `空余背包不足${BAG_ENOUGH}个,是否前往熔炼`,
      title: '装备熔炼',
      onConfirm: () => GG.ViewManager.open('SmeltEquipPanel'),
    });
    return false;
  }
}
