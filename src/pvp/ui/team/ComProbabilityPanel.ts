import type { Cost } from '../../../core/checks/Checker';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';

const ComProbabililySkin = popupSkin(
  'ComProbabililySkin',
  { title: '概率掉落' },
  label({ text: '通关后有机会获得以下物品', look: 'note' }),
  gridList('itemList', { itemRenderer: ItemBaseNotName, columns: 5, gap: 14 }),
);

/** What may be found in a dungeon. */
export class ComProbabilityPanel extends skinned(PopupView, ComProbabililySkin) {
  override OnOpen(items: readonly Cost[] = []): void {
    super.OnOpen();
    this.itemList.dataProvider = items;
  }
}
