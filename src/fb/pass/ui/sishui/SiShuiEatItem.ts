import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { itemIcon } from '../../../../ui/widgets/item/ItemIcon';
import type { FindRow } from '../../tables';

const SiShuiEatItemSkin = skin(
  'SiShuiEatItemSkin',
  { width: 90, height: 90 },
  itemIcon('icon'),
  group(
    'gpCount',
    { right: 8, bottom: 6, height: 26 },
    label('lbCount', { look: 'number', right: 0, wordWrap: false }),
  ),
);

/** A medicine, and how many of it the player has. */
export class SiShuiEatItem extends skinned(ItemRenderer<FindRow>, SiShuiEatItemSkin) {
  protected override dataChanged(): void {
    const { id, icon, numberLimit } = this.data;
    const held = GG.SiShuiGuanModel.GetYaoShuiData(id)?.count ?? 0;
    this.icon.setItemImg(icon, held < 1);
    this.icon.SetQuality(id + 1);
    this.gpCount.visible = held > 0;
    this.lbCount.text = `${held}/${numberLimit}`;
  }
}
