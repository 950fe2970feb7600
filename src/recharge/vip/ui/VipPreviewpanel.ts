/*
 * Lists the daily rewards of the VIP levels in a popup, with a button that throws the list to its
 * end. The rows of VipConfig go to the list unfiltered and in their own order, and a
 * VipPreviewItem draws the level and rewards of one row. The player's own level plays no part.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { VipRow } from '../tables';

const VipPreviewItemSkin = skin(
  'VipPreviewItemSkin',
  { width: 540, height: 112 },
  image({ source: pictures.row, ...whole }),
  label('lbLevel', { look: 'heading', x: 24, verticalCenter: 0, wordWrap: false }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 12, x: 140, y: 12 }),
);

export class VipPreviewItem extends skinned(ItemRenderer<VipRow>, VipPreviewItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    // Both parts are set on every change of data, so nothing stays behind from the row shown
    // before.
    this.lbLevel.text = `VIP${this.data.id}`;
    this.rewards.dataProvider = this.data.rewards;
  }
}

const VipPreViewSkin = popupSkin(
  'VipPreViewSkin',
  { title: '奖励预览', gap: 8 },
  scroller('view', { width: 540, height: 700 }, list('list', { itemRenderer: VipPreviewItem, gap: 8 })),
  button('downBtn', { skinName: 'DownButtonSkin' }),
);

/** The rewards of the day for all VIP levels. */
export class VipPreviewpanel extends skinned(PopupView, VipPreViewSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.list.dataProvider = rowsOf(GG.Config.VipConfig);
    this.AddClick(this.downBtn, () => {
      // The end is the content less the visible height: 8 rows of 112 with 7 gaps of 8 make 952,
      // which gives 252 in a view of 700. It is worked out at the tap, when the list has been
      // filled.
      this.view.touchScrollV.throwTo(this.list.contentHeight - this.view.height);
    });
  }
}
