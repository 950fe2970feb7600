import { label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../framework/ItemRenderer';

const GainGoodsItemSkin = skin('GainGoodsItemSkin', { height: 44 }, label('desc', { left: 12, verticalCenter: 0 }));

/** One line about where something can be had. */
export class GainGoodsItem extends skinned(ItemRenderer<[text: string]>, GainGoodsItemSkin) {
  protected override dataChanged(): void {
    this.desc.text = this.data[0];
  }
}
