import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { ListPopup } from '../../../../ui/widgets/lists/ListPopup';
import { NightAttackRecordRender } from './NightAttackRecordRender';

/** Whom the player has robbed, and who has robbed him; the last one first. */
export class NightAttackRecordPanle extends ListPopup {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = NightAttackRecordRender;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.open('抢夺记录');
    this.observe(MessageDef.NIGHT_RECORD, () =>
      this.show([...GG.nightAttackModel.robRecord].reverse(), '暂无抢夺记录'),
    );
    GG.nightAttackModel.reqRobRocd();
  }
}
