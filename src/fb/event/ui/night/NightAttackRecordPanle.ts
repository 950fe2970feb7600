import { GG } from '../../../../core/registry/GG';
import { ListPopup } from '../../../../ui/widgets/lists/ListPopup';
import { NightAttackRecordRender } from './NightAttackRecordRender';

/** Whom the player has robbed, and who has robbed him; the last one first. */
export class NightAttackRecordPanle extends ListPopup {
  override OnOpen(): void {
    this.open('抢夺记录', NightAttackRecordRender, '暂无抢夺记录', () => [...GG.nightAttackModel.robRecord].reverse());
    GG.nightAttackModel.reqRobRocd();
  }
}
