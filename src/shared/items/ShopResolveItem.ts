import { GG } from '../../core/registry/GG';
import { button } from '../../engine/ui/Button';
import { row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { whole } from '../../ui/framework/skinParts';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { decompose, remainsOf } from './decomposing';
import type { ItemData } from './ItemData';

const ShopResolveItemSkin = skin(
  'ShopResolveItemSkin',
  { height: 118 },
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('itemIcon', { x: 16, verticalCenter: 0 }),
  label('nameLabel', { look: 'heading', x: 124, y: 18, wordWrap: false }),
  row({ x: 124, y: 60, gap: 24 }, priceIcon('priceIcon'), priceIcon('priceIcon0')),
  button('buy', { label: '分解', right: 16, verticalCenter: 0 }),
);

/** A piece of the bag, with what it returns. */
export class ShopResolveItem extends skinned(ItemRenderer<ItemData>, ShopResolveItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.buy, () => {
      const piece = this.data;
      decompose([piece], () => GG.UserEquip.sendSmeltEquip([piece]));
    });
  }

  protected override dataChanged(): void {
    const { itemConfig, configID } = this.data;
    this.itemIcon.data = this.data;
    this.nameLabel.text = `${itemConfig.name}(Lv.${itemConfig.level})`;
    ItemBase.SetColor(this.nameLabel, itemConfig.quality);
    const remains = remainsOf(configID);
    [this.priceIcon, this.priceIcon0].forEach((price, index) => {
      const { id = 0, count = 0 } = remains[index] ?? {};
      price.type = id;
      price.price = count;
      UIHelper.SetVisible(price, index in remains);
    });
  }
}
