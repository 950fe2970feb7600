import { GG } from '../../../core/registry/GG';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { vlwsMyRecordItem } from './vlwsMyRecordItem';

/** The player's own matches in the tournament. */
export class vlwsMyRecordWin extends ListPopup {
  override OnOpen(): void {
    this.open('我的竞赛', vlwsMyRecordItem, '暂无竞赛记录', () => GG.vlwsModel.MyList ?? []);
  }
}
