import { GG } from '../../../core/registry/GG';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { vlwsRecordItem } from './vlwsRecordItem';

/** The player's bets, the latest first. */
export class vlwsRecordWin extends ListPopup {
  override OnOpen(): void {
    this.open('我的竞猜', vlwsRecordItem, '暂无竞猜记录', () => [...(GG.vlwsModel.GuessList ?? [])].reverse());
    GG.vlwsModel.GetGuess(GG.vlwsModel.Cross);
  }
}
