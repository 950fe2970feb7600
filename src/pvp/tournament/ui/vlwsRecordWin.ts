import { GG } from '../../../core/registry/GG';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { vlwsRecordItem } from './vlwsRecordItem';

/** The player's bets, the latest first. */
export class vlwsRecordWin extends ListPopup {
  override OnOpen(): void {
    super.OnOpen();
    this.list.itemRenderer = vlwsRecordItem;
    this.open('我的竞猜');
    this.follow(this._show);
    GG.vlwsModel.GetGuess(GG.vlwsModel.Cross);
  }

  private _show(): void {
    this.show([...(GG.vlwsModel.GuessList ?? [])].reverse(), '暂无竞猜记录');
  }
}
