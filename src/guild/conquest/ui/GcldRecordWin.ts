import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { GcldRecordItem } from './GcldRecordItem';

/** Whom the player has challenged in the conquest, and who has challenged him. */
export class GcldRecordWin extends ListPopup {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = GcldRecordItem;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.open('记录');
    this.observe(MessageDef.GCLD_RECORD, (records) => this.show(records, '暂无挑战记录'));
    GG.GcldModel.SendGetRecords();
  }
}
