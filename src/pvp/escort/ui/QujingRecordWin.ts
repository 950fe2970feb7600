import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { QujingRecordItem } from './QujingRecordItem';

/** Who has attacked the player's convoys. Whoever looks here has read it. */
export class QujingRecordWin extends ListPopup {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = QujingRecordItem;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.open('被劫记录');
    this.observe(MessageDef.QUJING_UPDATE_RECORD, this._showRecords);
    this._showRecords();
  }

  private _showRecords(): void {
    this.show(GG.QujingModel.recordList, '暂无被劫记录');
    GG.QujingModel.RecordRobbedFlag(false);
  }
}
