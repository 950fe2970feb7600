import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { gridList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { ItemData } from '../../../shared/items/ItemData';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { JiangXingBagTipItem } from './JiangXingBagItem';

const JxPreviewSkin = popupSkin(
  'JxPreviewSkin',
  { title: '将星预览', width: 680 },
  scroller(
    { width: 608, height: 800 },
    gridList('list', { itemRenderer: JiangXingBagTipItem, columns: 5, gap: 10, padding: 4 }),
  ),
);

/** Every kind of star. */
export class JiangXingPreview extends skinned(PopupView, JxPreviewSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const kinds = rowsOf(GG.Config.NewStarAttrsConfig).map((levels) => {
      const kind = new ItemData();
      kind.parser({ id: levels[0]?.item, count: 1 });
      return kind;
    });
    this.list.dataProvider = kinds;
  }
}
