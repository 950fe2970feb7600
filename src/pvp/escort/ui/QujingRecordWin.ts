import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { QujingRecordItem } from './QujingRecordItem';

/** Who has attacked the player's convoys. Whoever looks here has read it. */
export class QujingRecordWin extends ListPopup {
  override OnOpen(): void {
    this.open('被劫记录', QujingRecordItem, '暂无被劫记录', () => GG.QujingModel.recordList);
    this.observe(MessageDef.QUJING_UPDATE_RECORD, this._read);
    this._read();
  }

  private _read(): void {
    GG.QujingModel.RecordRobbedFlag(false);
  }
}
