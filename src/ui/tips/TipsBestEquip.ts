import type { ItemConfig } from '../../config/records';
import { button } from '../../engine/ui/Button';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { PopupView, popupSkin } from '../framework/PopupView';
import { itemBase } from '../widgets/item/ItemBase';
import { showItemName } from '../widgets/item/itemColors';

const BestEquipNoticeSkin = popupSkin(
  'BestEquipNoticeSkin',
  { width: 480, title: '获得珍品', gap: 18 },
  label('desc', { text: '恭喜获得装备' }),
  itemBase('item'),
  label('itemName', { look: 'heading', textAlign: 'center', maxWidth: 400 }),
  button('Btn', { label: '确定' }),
);

/** Celebrates a rare thing. */
export class TipsBestEquip extends skinned(PopupView, BestEquipNoticeSkin) {
  override readonly showsGains = true;
  Num = 1;
  Quality = 1;

  override OnOpen(item?: ItemConfig, count?: number): void {
    super.OnOpen();
    this.AddClick(this.Btn, this.CloseSelf);
    this.Num = count ?? this.Num;
    if (item && item.quality >= this.Quality) this._fill(item);
  }

  private _fill(item: ItemConfig): void {
    this.item.setDataByConfig(item);
    this.item.setCount(this.Num);
    this.item.isShowName(false);
    this.Quality = item.quality;
    showItemName(this.itemName, item);
  }
}
