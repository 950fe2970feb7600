import { GG } from '../../../core/registry/GG';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { GcldRecordItem } from './GcldRecordItem';

/** Whom the player has challenged in the conquest, and who has challenged him. */
export class GcldRecordWin extends ListPopup {
  override OnOpen(): void {
    this.open('记录', GcldRecordItem, '暂无挑战记录', () => GG.GcldModel.records);
    GG.GcldModel.SendGetRecords();
  }
}
