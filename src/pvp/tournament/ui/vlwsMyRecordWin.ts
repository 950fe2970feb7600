import { GG } from '../../../core/registry/GG';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { vlwsMyRecordItem } from './vlwsMyRecordItem';

/** The player's own matches in the tournament. */
export class vlwsMyRecordWin extends ListPopup {
  override OnOpen(): void {
    super.OnOpen();
    this.list.itemRenderer = vlwsMyRecordItem;
    this.open('我的竞赛');
    this.follow(this._show);
  }

  private _show(): void {
    this.show(GG.vlwsModel.MyList ?? [], '暂无竞赛记录');
  }
}
