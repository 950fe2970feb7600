import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { ListPopup } from '../../../../ui/widgets/lists/ListPopup';
import { NightAttackRobRender } from './NightAttackRobRender';

/** Whom the player can rob. */
export class NightAttackRobPanle extends ListPopup {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = NightAttackRobRender;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.open('抢夺列表');
    this.observe(MessageDef.NIGHT_ROBLIST, () => this.show(GG.nightAttackModel.robList, '暂无可抢夺的玩家'));
    GG.nightAttackModel.reqRobList();
  }
}
