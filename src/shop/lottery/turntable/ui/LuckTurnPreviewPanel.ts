/*
 * Shows the prizes from the config in a popup, five to a row, in a scroller at most 640 high.
 */
import { GG } from '../../../../core/registry/GG';
import { gridList } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

const LuckTurnPreviewSkin = popupSkin(
  'LuckTurnPreviewSkin',
  { title: '奖励预览' },
  scroller(
    { width: 540, maxHeight: 640 },
    gridList('list', { itemRenderer: ItemBaseNotName, columns: 5, gap: 20, padding: 4 }),
  ),
);

/** What the turntables can bring. */
export class LuckTurnPreviewPanel extends skinned(PopupView, LuckTurnPreviewSkin) {
  override OnOpen(): void {
    super.OnOpen();
    // Read anew at each opening; while the config or its list is missing, the grid gets an empty
    // array.
    this.list.dataProvider = GG.Config.LuckyRoundTinyConfig?.show1 ?? [];
  }
}
